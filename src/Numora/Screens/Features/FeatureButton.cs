using Engine.Scene;
using Numora.Look.Widgets;

namespace Numora.Screens.Features;

/// <summary>Gives the button of a feature its look and its click. Places are those of <see cref="EventButtons"/>.</summary>
internal static class FeatureButton
{
    public static T Make<T>(Node parent, string art, float x, float y, Func<EventButton, T> make)
        where T : BaseEventButton
    {
        var look = EventButtons.Make(parent, art, x, y);
        look.Dot.SetActive(false);
        var button = look.Button.Node.Add(make(look));
        look.Button.DoOnClick += button.OnButtonClicked;
        return button;
    }
}
