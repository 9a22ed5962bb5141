// The engine's world is one and static, so tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
