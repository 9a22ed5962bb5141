Console.WriteLine("Redoubt");
