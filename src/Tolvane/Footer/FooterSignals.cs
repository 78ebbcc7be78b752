namespace Tolvane.Footer;

/// <summary>A feature was unlocked or has become available: every tab shows its icon anew.</summary>
public readonly record struct FooterRefreshSignal;

/// <summary>The tab at the index acts as if it were clicked.</summary>
internal readonly record struct FooterAutoClickSignal(int Index);

/// <summary>The badge of the feature's tab comes or goes.</summary>
internal readonly record struct FooterJewelToggleSignal(bool State, Type Feature);
