/*
 * Moves game time forward in small amounts and checks where the guiding hand stands, how it is
 * scaled and whether it is visible. Make puts a hand component on a fresh node with a picture
 * below it, and AssertAt compares positions. The times are sums of the Advance calls, so changing
 * one shifts the checks after it.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Tests.Shared;
using Tolvane.Sequences.Hands;
using Tolvane.Sequences.Kit;

namespace Tolvane.Tests.Sequences;

public sealed class HandTests : GameTest
{
    private static readonly Vector3 Start = new(100, 200, 0);
    private static readonly Vector3 End = new(500, 900, 0);

    [Fact]
    public void A_drag_takes_hold_moves_lets_go_and_begins_again_after_2_95_seconds()
    {
        var hand = Make<DragHandAnim>(out var picture);
        hand.Initialize(picture);
        hand.PlayDragAnim(Start, End, delay: 0.2f);
        // The checks fall at 0.15 seconds (still inside the 0.2 delay, so hidden), 0.85 (holding
        // at the start), 1.95 (at the end) and 2.25 (back at the start).
        Advance(0.15);
        Assert.False(picture.Enabled);
        Advance(0.7);
        Assert.True(picture.Enabled);
        AssertAt(Start, hand);
        Advance(1.1);
        AssertAt(End, hand);
        Advance(0.3);
        AssertAt(Start, hand);

        var rounds = 0;
        hand.Pressed += () => rounds++;
        Advance(2.95 * 4);
        Assert.Equal(4, rounds);

        // Nobody is there.
        Advance(10);
        // Rounds from the first ten idle seconds are dropped; the next ten must bring none.
        rounds = 0;
        Advance(10);
        Assert.Equal(0, rounds);
    }

    [Fact]
    public void A_hand_that_is_switched_off_stands_at_its_target_and_stays_there()
    {
        var hand = Make<DragHandAnim>(out _);
        hand.PlayDragAnim(Start, End, delay: 0);
        Advance(1);
        // The margin of 10 at both ends proves that the hand is on its way, so the jump to End
        // below comes from switching it off.
        Assert.InRange(hand.Node.Rect.Position.X, Start.X + 10, End.X - 10);

        hand.Node.SetActive(false);
        AssertAt(End, hand);
        hand.Node.SetActive(true);
        Advance(3);
        AssertAt(End, hand);
    }

    [Fact]
    public void A_single_tap_turns_the_hand_and_back()
    {
        var hand = Make<SingleTapHandAnim>(out _);
        hand.PlaySingleTapAnim(Start, playOnce: true);
        Advance(0.71);
        // The turn shows as a shorter Y scale: the cosine of 30 degrees, about 0.87.
        Assert.Equal(MathF.Cos(MathF.PI / 6), hand.Node.Rect.LocalScale.Y, 0.02f);
        Advance(0.3);
        Assert.Equal(1, hand.Node.Rect.LocalScale.Y, 0.001f);
        AssertAt(Start, hand);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.3f)]
    public void What_is_shown_again_while_it_fades_stays(float seconds)
    {
        var node = new Node("Panel", Scene);
        var group = node.Add<CanvasGroup>();
        var panel = node.Add(new FadingAnim { CanvasGroup = group, MmPlayer = node.Add<FeedbackPlayer>().With(new GroupAlphaStep()) });
        panel.ShowAnim(0);
        panel.HideAnim(0.3f);
        // Half of the 0.3 second fade is over. The hide that was under way must not switch the
        // node off later, whether the new show is instant or fades too.
        Advance(0.15);
        panel.ShowAnim(seconds);
        Advance(1);
        Assert.True(node.ActiveSelf);
        Assert.Equal(1, group.Alpha);

        panel.HideAnim(0.3f);
        Advance(0.4);
        Assert.False(node.ActiveSelf);
    }

    /// <summary>
    /// Positions may differ by up to one unit, as frames seldom end exactly on a keyframe.
    /// </summary>
    private static void AssertAt(Vector3 place, Component hand) => Assert.Equal(0, Vector3.Distance(place, hand.Node.Rect.Position), 1f);

    private T Make<T>(out Image picture)
        where T : Component, new()
    {
        var node = new Node("Hand", Scene);
        picture = new Node("Picture", node).Add<Image>();
        return node.Add<T>();
    }
}
