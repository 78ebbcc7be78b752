using Engine.Motion;
using Engine.Scene;
using Numora.Look;
using Tolvane.Localisation;

namespace Numora.Store.Multiplier;

/// <summary>What the level was worth: stars, coins and chapter progress. Where there is none of that, two cells do.</summary>
internal sealed class MultiplierAmounts : Component
{
    /// <summary>Each is the text on a cell.</summary>
    public required VelkoText StarCountText { get; init; }

    public required VelkoText CoinCountText { get; init; }

    public required VelkoText WaterCountText { get; init; }

    public void Show(W2EGatchaPopupData data)
    {
        Write(data, 0, 0, 0);
        WaterCountText.Node.Parent!.SetActive(data.WaterCount > 0);
    }

    public void CountUp(W2EGatchaPopupData data, int coins, int water, int stars) => Tween.Run(
        this, Theme.Style.Motion.CountUp, share => Write(data, share * coins, share * water, share * stars));

    private void Write(W2EGatchaPopupData data, float coins, float water, float stars)
    {
        StarCountText.Text = $"{data.StarsCount + (int)MathF.Round(stars)}";
        CoinCountText.Text = $"{data.CoinsCount + (int)MathF.Round(coins)}";
        WaterCountText.Text = $"{data.WaterCount + (int)MathF.Round(water)}";
    }
}
