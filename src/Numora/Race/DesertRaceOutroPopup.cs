using Numora.Screens;

namespace Numora.Race;

/// <summary>The standings of a running race after a level. To come with the race.</summary>
internal sealed class DesertRaceOutroPopup : QuorrelPopup;
