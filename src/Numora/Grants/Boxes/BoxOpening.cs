using System.Numerics;
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Numora.Constants;
using Numora.Look;
using Tolvane.Assets;
using Tolvane.Audio;
using Tolvane.Core;

namespace Numora.Grants.Boxes;

/// <summary>A box shakes, its lid flies off, and light and coins come out.</summary>
internal sealed class BoxOpening : Component
{
    private const float ShakeSeconds = 0.5f;
    private const float ShakeTurn = 6;
    private const float ShakeSwings = 4;
    private const float LidSeconds = 0.25f;
    private const float LidTurn = -20;
    private const float OutSeconds = 0.35f;
    private const float Stagger = 0.03f;

    private readonly List<Movement> _moves = [];

    /// <summary>Everything has come out.</summary>
    public bool IsOpen { get; private set; }

    public required Node Box { get; init; }

    public required Image MysteryBoxTop { get; init; }

    public required Image MysteryBoxBase { get; init; }

    /// <summary>Where the lid lies when it has flown off, from its place on the box.</summary>
    public required Vector2 LidWay { get; init; }

    public required float LidScale { get; init; }

    /// <summary>What comes out with the light: place in the layout, and the opening as their start.</summary>
    public required IReadOnlyList<Node> Coins { get; init; }

    public required IReadOnlyList<Node> Sparkles { get; init; }

    /// <summary>Other things come out one by one, after the box has opened.</summary>
    public bool HoldsCoins { get; set; } = true;

    public required CanvasGroup Beam { get; init; }

    /// <summary>Where the coins come from, in their parent.</summary>
    public required Vector2 Mouth { get; init; }

    public async Task Load(MysteryBoxType type)
    {
        // Nobody sees another box before its own pictures are there.
        Box.SetActive(false);
        var assets = DependencyProvider.Get<AssetProvider>();
        MysteryBoxTop.Sprite = await assets.LoadAssetAsync<Sprite>($"inventory_{type}_top");
        MysteryBoxBase.Sprite = await assets.LoadAssetAsync<Sprite>($"inventory_{type}_bottom");
        Box.SetActive(true);
    }

    public async Task Play()
    {
        await Keep(Tween.Run(this, ShakeSeconds, Shake, Ease.Linear));
        if (!this.Alive())
            return;

        DependencyProvider.Get<AudioController>().PlaySound(AudioConstants.ConfettiAudioClipName);
        var lid = MysteryBoxTop.Node.Rect;
        var ease = Theme.Style.Motion.Ease;
        _ = Keep(Tween.Anchored(lid, lid.AnchoredPosition + LidWay, LidSeconds, ease.Out));
        _ = Keep(Tween.Rotation(lid, LidTurn, LidSeconds, ease.Out));
        _ = Keep(Tween.Scale(lid, LidScale, LidSeconds, ease.Out));
        _ = Keep(Tween.Alpha(Beam, 1, LidSeconds));
        List<Node> content = HoldsCoins ? [.. Coins, .. Sparkles] : [.. Sparkles];
        foreach (var (index, thing) in content.Index())
            Throw(thing, index * Stagger);
        await Keep(Tween.Wait(this, OutSeconds));
        IsOpen = true;
    }

    /// <summary>Whatever moves arrives now.</summary>
    public void Finish()
    {
        foreach (var move in _moves.ToArray())
            if (move.IsAlive)
                move.Complete();
    }

    protected override void OnCreated()
    {
        Beam.Alpha = 0;
        foreach (var thing in Coins.Concat(Sparkles))
            thing.SetActive(false);
    }

    private void Shake(float share) => Box.Rect.RotationZ = ShakeTurn * MathF.Sin(share * ShakeSwings * MathF.Tau) * MathF.Sin(share * MathF.PI);

    private void Throw(Node coin, float delay)
    {
        var place = coin.Rect.AnchoredPosition;
        coin.Rect.AnchoredPosition = Mouth;
        coin.Rect.Scale = 0;
        coin.SetActive(true);
        var ease = Theme.Style.Motion.Ease;
        _ = Keep(Tween.Anchored(coin.Rect, place, OutSeconds, ease.Out, delay));
        _ = Keep(Tween.Scale(coin.Rect, 1, OutSeconds, ease.Spring, delay));
    }

    private Movement Keep(Movement move)
    {
        _moves.Add(move);
        return move;
    }
}
