using Engine.Scene;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Players;

namespace Numora.Screens.TopBars;

/// <summary>The bar of the level screens.</summary>
internal sealed class GamePlayTopHud : BaseTopHud
{
    public required VelkoText HeaderText { get; init; }

    /// <summary>The way to the makers' tools.</summary>
    public Node? CheatsPopup { get; init; }

    /// <param name="levelNumber">From 1.</param>
    public void SetLevelText(int levelNumber)
    {
        HeaderText.ShouldLocalise = true;
        HeaderText.SetText("Level {0}", levelNumber);
    }

    /// <param name="month">In its short form. Each has a text of its own with the day, as languages write dates differently.</param>
    public void SetDateText(int day, string month)
    {
        HeaderText.ShouldLocalise = true;
        HeaderText.SetText($"{{0}} {month}", day);
    }

    /// <summary>The coin counter, for what flies there.</summary>
    public Node? GetCurrencyElementTransform() => CurrencyElement?.Node;

    public void UpdateCurrencyElement() => CurrencyElement?.UpdateCount();

    public void UpdateCurrencyElement(int step) => CurrencyElement?.UpdateCount(step);

    protected override void OnStart() =>
        CheatsPopup?.SetActive(DependencyProvider.Get<UserDataHandler>().IsSuperUser);
}
