using Engine.Drawing.Effects;
using Engine.Scene;

namespace Tolvane.UI.Layout;

/// <summary>Lays its node along the edge of a picture that is cut aslant.</summary>
public sealed class DiagonalCutAligner : Component
{
    public required DiagonalCut Target { get; init; }

    public void ApplyRotationIfChanged() => Node.Rect.RotationZ = Target.LineAngle;

    protected override void OnCreated() => ApplyRotationIfChanged();

    protected override void OnRectChanged() => ApplyRotationIfChanged();
}
