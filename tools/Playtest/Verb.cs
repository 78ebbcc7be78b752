namespace Playtest;

/// <summary>One kind of step.</summary>
/// <param name="Name">The first word of the line.</param>
/// <param name="Usage">What follows it, for the help.</param>
/// <param name="Help">What it does.</param>
/// <param name="Run">Does it; gets the rest of the line without the quotes around it.</param>
internal sealed record Verb(string Name, string Usage, string Help, Action<Session, string> Run);
