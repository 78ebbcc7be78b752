// The locator, the dispatcher and the boot events are process-wide, and one game runs at a time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
