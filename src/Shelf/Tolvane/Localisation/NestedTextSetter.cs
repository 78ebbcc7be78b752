using Engine.Scene;

namespace Tolvane.Localisation;

/// <summary>Shows one text in several places, such as a title and its shadow.</summary>
public sealed class NestedTextSetter : Component
{
    public string TextToSet { get; set; } = "";

    public List<VelkoText> Texts { get; init; } = [];

    public void SetText() => SetText(TextToSet);

    /// <summary>Shows the text as it stands; a later change of the language translates it.</summary>
    public void SetText(string text)
    {
        foreach (var label in Texts)
        {
            label.SetText(text);
            label.Text = text;
        }
    }
}
