namespace Tolvane.Screens;

/// <summary>Durations in seconds, and the keys of the framework's own content.</summary>
public static class ScreenManagerConstants
{
    public const float ScreenIntroAnimationDuration = 0.3f;
    public const float ScreenOutroAnimationDuration = 0.2f;
    public const float PopupIntroFadeAnimationDuration = 0.3f;
    public const float PopupOutroFadeAnimationDuration = 0.2f;

    public const string ScreenManager = "ScreenManager";
    public const string GameFooter = "GameFooter";
    public const string GenericToaster = "GenericToaster";
}
