/*
 * Builds the nodes of the mystery box popup and hands them to its properties. Template puts light,
 * title, box and coin flight in place, then the tap area and last the offer, since later siblings
 * lie in front. BuildBox makes the scene that BoxOpening moves, and BuildOffer wires the two
 * answers to the popup. Places are measured down from the top, while anchored positions count
 * upwards; the Wide calls give the places for a wide window.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Scene;
using Numora.Economy;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Numora.Screens.Scenes;
using Tolvane.Common;
using Tolvane.Screens;

namespace Numora.Grants.Boxes;

/// <summary>How an opened box looks.</summary>
internal static class MysteryBoxLayout
{
    private const float Dim = 0.76f;
    private const float LightMiddle = 960;
    private const float BoxMiddle = 1248;
    private const float BoxSize = 470;

    /// <summary>The drawings of lid and box lie on the same sheet; closed, the lid stands this share of it higher.</summary>
    private const float LidRise = 52 / 128f;

    private const float CoinsMiddle = 804;
    private const float AmountMiddle = 1612;

    /// <summary>In a wide window the box stands left of the middle, and what it is worth right of it.</summary>
    private const float WideBoxX = -440;
    /// <summary>
    /// How far the scene moves up in a wide window. What belongs to the box but lies outside the
    /// scene must subtract it itself: the coins' middle goes from 804 to 432.
    /// </summary>
    private const float WideRise = 372;
    private const float WideWordsX = 480;
    private const float WideTitleMiddle = 318;
    private const float WideAmountMiddle = 532;
    private const float WideItemsMiddle = 776;
    private const float WideButtonMiddle = 776;
    private const float WideNoMiddle = 944;

    /// <summary>Place, size and turn of the coins that come out, the largest first.</summary>
    private static readonly (float X, float Y, float Size, float Turn)[] Coins =
    [
        (-30, CoinsMiddle, 270, 0), (-128, 1012, 126, 8), (0, 1052, 128, 0), (114, 1026, 118, -16), (-270, 858, 112, -12), (-200, 628, 92, 18),
        (70, 548, 74, -6), (232, 918, 98, -18), (-345, 728, 64, -14), (348, 890, 58, 12),
    ];

    private static readonly (float X, float Y, float Size)[] Sparkles =
        [(-300, 530, 64), (190, 480, 46), (-410, 940, 62), (440, 920, 62), (-400, 1180, 50), (400, 1150, 54)];

    public static ITemplate Template => ScreenTemplate.Of<MysteryBoxGrantPopup>((popup, background, content) =>
    {
        var light = GrantLayout.Prepare(popup, background, Dim, LightMiddle, CoinsMiddle);
        GrantLayout.PlaceLight(light, WideBoxX, LightMiddle - WideRise);
        popup.HighPriorityItemAnimationContainer!.Rect.Wide(WideBoxX, CoinsMiddle - WideRise);
        popup.LowPriorityItemAnimationContainer!.Rect.Wide(WideWordsX, WideItemsMiddle);
        GrantLayout.AddCounters(popup, content);
        Texts.Centred(content, "A mystery box!", Lettering.Scene(100), 0, 330, 1080)
            .Wide((rect, frame) => PlaceWords(rect, frame, WideTitleMiddle, 1080));
        popup.Opening = BuildBox(content);
        var coins = GrantLayout.Coins(content, null, CoinsMiddle, 270, AmountMiddle);
        GrantLayout.PlaceCoins(coins, new(WideBoxX, CoinsMiddle - WideRise), new(WideWordsX, WideAmountMiddle));
        // ShowReward looks the animation up under this key to write the total.
        popup.AnimDictionary[NumoraInventory.Coins.Value] = coins;
        // Order matters from here: the items come in front of what was built before, the tap area
        // in front of them, and the offer on top, so that its hit area keeps taps from skipping.
        popup.HighPriorityItemAnimationContainer.SetLast();
        TapAnywhere.Make(content, "TapToSkip", popup.OnTapped);
        BuildOffer(popup, content);
    });

    private static BoxOpening BuildBox(Node content)
    {
        var scene = Node.Filling("Scene", content);
        // Moves box, beam, coins and sparkles together, so their own places need no wide version.
        scene.Rect.Wide((rect, _) => rect.AnchoredPosition = new(WideBoxX, WideRise));
        var beam = Surfaces.Part(scene, new BeamPart(Lights.White), 0, BoxMiddle - 395, 500, 500).Node;
        var box = new Node("Box", scene);
        box.Rect.Top(0, BoxMiddle, BoxSize, BoxSize);
        var bottom = Surfaces.Art(box, "box-blue-bottom", 0, BoxSize / 2, BoxSize);
        var coins = Coins.Select(coin => Coin(scene, coin.X, coin.Y, coin.Size, coin.Turn)).ToList();
        // The coins were made after the box and would cover it. Now they come out from behind it,
        // except the first and largest, which goes in front.
        box.SetLast();
        coins[0].SetLast();
        // Made after the bottom, so it covers it. Its middle is 235 - 0.40625 * 470, about 44
        // below the top of the box node.
        var lid = Surfaces.Art(box, "box-blue-top", 0, BoxSize / 2 - LidRise * BoxSize, BoxSize);
        // The closed lid's middle lies about 1057 below the top; LidWay lifts it by about 407, to
        // 650, and LidScale shrinks it from 470 to 390. Mouth is 150 above the middle of the box,
        // at 1098 from the top, negative because anchored positions count upwards. It shares the
        // scene with the coins and sparkles that start there.
        return scene.Add(new BoxOpening
        {
            Box = box,
            MysteryBoxTop = lid,
            MysteryBoxBase = bottom,
            LidWay = new Vector2(318, BoxMiddle - LidRise * BoxSize - 650),
            LidScale = 390 / BoxSize,
            Coins = coins,
            Sparkles = [.. Sparkles.Select(place => Surfaces.Art(scene, "sparkle", place.X, place.Y, place.Size).Node)],
            Beam = beam.Add<CanvasGroup>(),
            Mouth = new Vector2(0, -(BoxMiddle - 150)),
        });
    }

    /// <summary>
    /// Narrows the words so that their right end stays within the frame: centred 480 right of the
    /// middle, a width of frame - 960 ends just at its edge. A frame of 1920 cuts the title from
    /// 1080 to 960, and one of 2040 or more leaves it whole. The height is kept.
    /// </summary>
    private static void PlaceWords(Rect2D rect, float frame, float y, float width) =>
        rect.Top(WideWordsX, y, Math.Min(width, frame - 2 * WideWordsX), rect.SizeDelta.Y);

    private static Node Coin(Node scene, float x, float y, float size, float turn)
    {
        var coin = Surfaces.Art(scene, "coin", x, y, size).Node;
        coin.Rect.RotationZ = turn;
        return coin;
    }

    private static void BuildOffer(MysteryBoxGrantPopup popup, Node content)
    {
        var offer = Node.Filling("Offer", content);
        // Catches taps beside the two answers: they must not reach what lies below.
        offer.Add<HitArea>(hit => hit.CoversSides = true);
        // The popup switches this node off in Initialize and on again in ShowOffer.
        popup.W2eUI = offer.Add<CanvasGroup>();
        popup.RewardCountText = GrantLayout.Amount(offer, 190, AmountMiddle, 900).Wide(WideWordsX, WideAmountMiddle);
        // The label is a placeholder until Initialize puts in the offer's factor.
        popup.RewardMultiplierButton = Buttons.Primary(offer, "{0}x Reward", 0, 1855, 800, icon: "video")
            .Wide((rect, frame) => PlaceWords(rect, frame, WideButtonMiddle, 800));
        popup.RewardMultiplierButton.Face().StaysLit = true;
        popup.RewardMultiplierButton.DoOnClick += () => popup.DoubleRewardButton().FireAndForgetSafeAsync(Dudodu.Instance);
        popup.NotNowButton = Buttons.Quiet(offer, "No, thanks", 0, 2050, onDark: true).Wide(WideWordsX, WideNoMiddle);
        popup.NotNowButton.IsDefault = true;
        popup.NotNowButton.DoOnClick += popup.OnNotNow;
    }
}
