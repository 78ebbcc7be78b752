using Engine.Scene;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Store;

/// <summary>The store: a tab, or a popup over the screen where the player wanted something.</summary>
internal sealed class StorePopup : TabScreen, IFeatureToCome
{
    public Node BackButton { get; set; } = null!;

    private bool IsPopup => Parent != null;

    public override void Initialize(ZumScreenData? data) => BackButton.SetActive(data is StorePopupData { ShowBackButton: true });

    public override void IntroAnimation(Action? callback, ScreenAnimationType animationType) =>
        base.IntroAnimation(callback, IsPopup ? ScreenAnimationType.FadePopup : animationType);

    public override void OutroAnimation(Action? callback, ScreenAnimationType animationType) =>
        base.OutroAnimation(callback, IsPopup ? ScreenAnimationType.FadePopup : animationType);

    protected override bool GoBack()
    {
        if (!IsPopup)
            return base.GoBack();

        Close();
        return true;
    }
}
