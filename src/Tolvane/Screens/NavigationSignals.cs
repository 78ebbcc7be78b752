namespace Tolvane.Screens;

/// <summary>A new screen, not a popup, has been placed and its intro has started.</summary>
public readonly record struct ScreenChangedSignal(Type NewScreen, BannerPositionEnum BannerPositionEnum);

/// <summary>A screen or an important popup has finished closing.</summary>
public readonly record struct ScreenClosedSignal(Type ScreenBeingClosed);

/// <summary>A popup has finished closing over a screen that is active.</summary>
public readonly record struct PopupClosedSignal(Type PopupBeingClosed, Type ParentScreen);
