/*
 * Builds a ValueMovement from a getter, a setter, a goal and a mixing function, then passes it
 * through Started, which completes it at once if seconds and delay are both 0. The constructor has
 * already registered it with the runner, which seeks it frame by frame. Methods for a known
 * property also name a target object and the properties written, by which PropertyClaims settles
 * overlaps; To, Run and Wait claim nothing. The start value is read through the getter once the
 * delay has passed, not at the call. Without an ease, Ease.OutQuad applies.
 */
using System.Numerics;
using Engine.Audio;
using Engine.Drawing;
using Engine.Running;
using Engine.Scene;
using SkiaSharp;

namespace Engine.Motion;

/// <summary>
/// Moves values over time. A movement belongs to its owner and ends silently, without completion, when that is
/// destroyed. Of two on one property the later one wins from the moment it really starts; the other keeps its time and
/// its completion. A movement first advances in the frame after the one that made it; a duration of 0 sets the value
/// at once.
/// </summary>
public static class Tween
{
    /// <summary>
    /// With no target set there is no claim, so two running movements with the same setter both
    /// write, and in a frame the one added later writes last.
    /// </summary>
    public static Movement To(
        EngineObject owner, Func<float> get, Action<float> set, float to, float seconds, Ease? ease = null, float delay = 0) =>
        new ValueMovement<float>(owner, get, set, float.Lerp, to, seconds, ease, delay).Started();

    /// <summary>Runs from 0 to 1 and hands on the eased share.</summary>
    public static Movement Run(EngineObject owner, float seconds, Action<float> step, Ease? ease = null, float delay = 0) =>
        To(owner, static () => 0, step, 1, seconds, ease, delay);

    /// <summary>
    /// The empty step leaves just the timing, for a completion or an await. With 0 seconds it is
    /// over on return, and OnComplete then runs its action immediately.
    /// </summary>
    public static Movement Wait(EngineObject owner, float seconds) => Run(owner, seconds, static _ => { });

    /// <summary>
    /// Claims X and Y together, so it displaces a running AnchoredX or AnchoredY on the same rect
    /// when it starts.
    /// </summary>
    public static Movement Anchored(Rect2D rect, Vector2 to, float seconds, Ease? ease = null, float delay = 0) =>
        Place(rect, () => rect.AnchoredPosition, value => rect.AnchoredPosition = value, to, seconds, ease, delay);

    /// <summary>
    /// Each write reads the current position and replaces X alone. That lets an AnchoredY run
    /// beside it, as the flags X (1) and Y (2) share no bit.
    /// </summary>
    public static Movement AnchoredX(Rect2D rect, float to, float seconds, Ease? ease = null, float delay = 0) =>
        Number(
            rect.Node, rect, MovedProperties.X, () => rect.AnchoredPosition.X,
            value => rect.AnchoredPosition = rect.AnchoredPosition with { X = value }, to, seconds, ease, delay);

    public static Movement AnchoredY(Rect2D rect, float to, float seconds, Ease? ease = null, float delay = 0) =>
        Number(
            rect.Node, rect, MovedProperties.Y, () => rect.AnchoredPosition.Y,
            value => rect.AnchoredPosition = rect.AnchoredPosition with { Y = value }, to, seconds, ease, delay);

    public static Movement Position(Rect2D rect, Vector3 to, float seconds, Ease? ease = null, float delay = 0) =>
        Point(rect, () => rect.Position, value => rect.Position = value, to, seconds, ease, delay);

    /// <summary>
    /// Takes the same X flag as AnchoredX although it writes another property, since both move the
    /// rect sideways; the two displace each other.
    /// </summary>
    public static Movement PositionX(Rect2D rect, float to, float seconds, Ease? ease = null, float delay = 0) =>
        Number(
            rect.Node, rect, MovedProperties.X, () => rect.Position.X,
            value => rect.Position = rect.Position with { X = value }, to, seconds, ease, delay);

    public static Movement PositionY(Rect2D rect, float to, float seconds, Ease? ease = null, float delay = 0) =>
        Number(
            rect.Node, rect, MovedProperties.Y, () => rect.Position.Y,
            value => rect.Position = rect.Position with { Y = value }, to, seconds, ease, delay);

    public static Movement LocalPosition(Rect2D rect, Vector3 to, float seconds, Ease? ease = null, float delay = 0) =>
        Point(rect, () => rect.LocalPosition, value => rect.LocalPosition = value, to, seconds, ease, delay);

    /// <summary>
    /// The goal for Z is 1, whatever it was before: a goal of 1.2 becomes (1.2, 1.2, 1).
    /// </summary>
    public static Movement Scale(Rect2D rect, float to, float seconds, Ease? ease = null, float delay = 0) =>
        Scale(rect, new Vector3(to, to, 1), seconds, ease, delay);

    public static Movement Scale(Rect2D rect, Vector3 to, float seconds, Ease? ease = null, float delay = 0) =>
        new ValueMovement<Vector3>(
            rect.Node, () => rect.LocalScale, value => rect.LocalScale = value, Vector3.Lerp, to, seconds, ease, delay)
        {
            Target = rect,
            Writes = MovedProperties.Scale,
        }.Started();

    /// <summary>
    /// The angle is mixed as a plain number, without looking for the shorter way round: from 350 to
    /// 10 it passes through 180.
    /// </summary>
    public static Movement Rotation(Rect2D rect, float to, float seconds, Ease? ease = null, float delay = 0) =>
        Number(
            rect.Node, rect, MovedProperties.Rotation, () => rect.RotationZ, value => rect.RotationZ = value,
            to, seconds, ease, delay);

    /// <summary>Moves <see cref="Rect2D.SizeDelta"/>.</summary>
    public static Movement Size(Rect2D rect, Vector2 to, float seconds, Ease? ease = null, float delay = 0) =>
        new ValueMovement<Vector2>(
            rect.Node, () => rect.SizeDelta, value => rect.SizeDelta = value, Vector2.Lerp, to, seconds, ease, delay)
        {
            Target = rect,
            Writes = MovedProperties.Size,
        }.Started();

    /// <summary>
    /// The group itself is the owner, not its node, so StopAll must be given the group to end this
    /// movement.
    /// </summary>
    public static Movement Alpha(CanvasGroup group, float to, float seconds, Ease? ease = null, float delay = 0) =>
        Number(
            group, group, MovedProperties.Alpha, () => group.Alpha, value => group.Alpha = value, to, seconds, ease, delay);

    public static Movement Alpha(Graphic graphic, float to, float seconds, Ease? ease = null, float delay = 0) =>
        Number(
            graphic, graphic, MovedProperties.Alpha, () => graphic.Alpha, value => graphic.Alpha = value,
            to, seconds, ease, delay);

    /// <summary>
    /// Colour is Alpha (32) and Tint (64) together, so this and an Alpha movement on the same
    /// graphic overlap. If the Alpha one starts later, this one stops writing altogether, tint
    /// included.
    /// </summary>
    public static Movement Colour(Graphic graphic, SKColor to, float seconds, Ease? ease = null, float delay = 0) =>
        new ValueMovement<SKColor>(
            graphic, () => graphic.Colour, value => graphic.Colour = value, Colours.Mix, to, seconds, ease, delay)
        {
            Target = graphic,
            Writes = MovedProperties.Colour,
        }.Started();

    public static Movement Volume(AudioSource source, float to, float seconds, Ease? ease = null, float delay = 0) =>
        Number(
            source, source, MovedProperties.Volume, () => source.Volume, value => source.Volume = value,
            to, seconds, ease, delay);

    /// <summary>Ends every movement of the owner without completion.</summary>
    public static void StopAll(EngineObject owner) => Part<MotionRunner>.Current?.StopAll(owner);

    /// <summary>
    /// Owner and target are separate because they serve different ends: the owner decides when the
    /// movement dies and what StopAll finds, the target is what claims are compared by. For a rect
    /// these are its node and the rect itself.
    /// </summary>
    internal static Movement Number(
        EngineObject owner, object target, MovedProperties writes, Func<float> get, Action<float> set, float to,
        float seconds, Ease? ease, float delay) =>
        new ValueMovement<float>(owner, get, set, float.Lerp, to, seconds, ease, delay) { Target = target, Writes = writes }
            .Started();

    private static Movement Place(
        Rect2D rect, Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds, Ease? ease, float delay) =>
        new ValueMovement<Vector2>(rect.Node, get, set, Vector2.Lerp, to, seconds, ease, delay)
        {
            Target = rect,
            Writes = MovedProperties.X | MovedProperties.Y,
        }.Started();

    /// <summary>
    /// Z is mixed and written along with X and Y, while the claim names X and Y, the flags shared
    /// with Place and the single-axis methods.
    /// </summary>
    private static Movement Point(
        Rect2D rect, Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds, Ease? ease, float delay) =>
        new ValueMovement<Vector3>(rect.Node, get, set, Vector3.Lerp, to, seconds, ease, delay)
        {
            Target = rect,
            Writes = MovedProperties.X | MovedProperties.Y,
        }.Started();
}
