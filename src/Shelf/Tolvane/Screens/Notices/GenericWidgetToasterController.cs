using Engine.Motion.Feedbacks;
using Engine.Scene;
using Tolvane.Localisation;

namespace Tolvane.Screens.Notices;

/// <summary>A notice that belongs to a screen and comes and goes by the motion of its layout.</summary>
public sealed class GenericWidgetToasterController : Component
{
    private bool _isToasterShown;

    public required VelkoText ToasterText { get; init; }

    public required FeedbackPlayer ToasterIn { get; init; }

    public required FeedbackPlayer ToasterOut { get; init; }

    public void SetToasterText(string text) => ToasterText.SetText(text);

    public void ShowToaster()
    {
        ToasterIn.Play();
        _isToasterShown = true;
    }

    public void HideToaster()
    {
        ToasterOut.Play();
        _isToasterShown = false;
    }

    public bool GetIsToasterShown() => _isToasterShown;
}
