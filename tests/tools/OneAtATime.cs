// The engine is one loop on one thread with process-wide state: two tests at once would step each other's frames.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
