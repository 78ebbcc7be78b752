using System.Globalization;
using Engine.Typography;

namespace Tolvane.Localisation;

/// <summary>
/// The text of every screen. It keeps the key and the arguments it was given, and shows them anew when the player
/// changes the language. Setting <see cref="TextLabel.Text"/> directly shows a raw text and leaves the key alone.
/// </summary>
public class VelkoText : TextLabel
{
    private object[] _paramArgs = [];

    /// <summary>False for texts that are the same in all languages.</summary>
    public bool ShouldLocalise { get; set; } = true;

    /// <summary>The English text, which is the key of its translations.</summary>
    public string? LocalizationKey { get; private set; }

    /// <summary>Composed labels come as a key with placeholders and their arguments, so that they can be translated.</summary>
    public void SetText(string text, params object[] args)
    {
        LocalizationKey = text;
        _paramArgs = args;
        Text = ShouldLocalise
            ? LocalizationManager.Localize(text, args)
            : args.Length > 0 ? string.Format(CultureInfo.InvariantCulture, text, args) : text;
    }

    /// <summary>Shows the key anew. A text that is the same in all languages keeps what was written last.</summary>
    public void Localize()
    {
        if (ShouldLocalise && !string.IsNullOrEmpty(LocalizationKey))
            SetText(LocalizationKey, _paramArgs);
    }

    /// <summary>A text of the layout that nobody has set is its own key.</summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        LocalizationKey ??= Text;
        Localize();
        LocalizationManager.OnLocalizationChanged += Localize;
    }

    protected override void OnDestroyed()
    {
        LocalizationManager.OnLocalizationChanged -= Localize;
        base.OnDestroyed();
    }
}
