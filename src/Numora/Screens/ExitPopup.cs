namespace Numora.Screens;

/// <summary>Asks before a daily challenge is left, because its board is not kept.</summary>
internal sealed class ExitPopup : QuorrelPopup;
