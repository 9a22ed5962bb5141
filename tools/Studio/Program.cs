using Redoubt.Studio.Sound;

string root = Directory.GetCurrentDirectory();
while (!File.Exists(Path.Combine(root, "Redoubt.slnx")))
    root = Path.GetDirectoryName(root) ?? throw new InvalidOperationException("run this inside the repository");

return args switch
{
    ["sounds", ..] => SoundCommand.run(root, args[1..]),
    _ => 1,
};
