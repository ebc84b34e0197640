namespace Vortelin.Engine;

public sealed partial class Node
{
    private const int Never = -1;

    /// <summary>A move longer than this within one physics step is a jump, and is drawn as one.</summary>
    private const float LongestGlide = 1.5f;

    private Vector2 positionBeforeStep;
    private float rotationBeforeStep;
    private int movedInStep = Never;
    private int placedInStep = Never;
    private int drawnFrame = Never;
    private bool isDrawnBehind;
    private Matrix3x2 drawnMatrix;

    /// <summary>
    /// <see cref="WorldMatrix"/> as it should be drawn this frame: a node that moves in the physics step
    /// is shown between its last two placements, so that it glides at any frame rate.
    /// </summary>
    public Matrix3x2 DrawnMatrix
    {
        get
        {
            if (drawnFrame != Time.FrameCount)
                UpdateDrawnMatrix();
            return drawnMatrix;
        }
    }

    /// <summary>Draws this node exactly where it is put, for the rest of the current physics step.</summary>
    public void SkipInterpolation()
    {
        placedInStep = Time.StepCount;
        movedInStep = Never;
    }

    private void RememberPlacement()
    {
        if (!Time.InPhysicsStep || placedInStep == Time.StepCount)
        {
            movedInStep = Never;
        }
        else if (movedInStep != Time.StepCount)
        {
            movedInStep = Time.StepCount;
            positionBeforeStep = localPosition;
            rotationBeforeStep = localRotation;
        }
    }

    private void UpdateDrawnMatrix()
    {
        drawnMatrix = WorldMatrix;
        drawnFrame = Time.FrameCount;

        var parentMatrix = Parent?.DrawnMatrix ?? Matrix3x2.Identity;
        bool glides =
            movedInStep == Time.StepCount
            && Vector2.DistanceSquared(positionBeforeStep, localPosition) < LongestGlide * LongestGlide;
        isDrawnBehind = glides || Parent is { isDrawnBehind: true };
        if (!isDrawnBehind)
            return;

        float blend = glides ? Time.StepBlend : 1;
        var position = Vector2.Lerp(positionBeforeStep, localPosition, blend);
        float rotation = Maths.LerpAngle(rotationBeforeStep, localRotation, blend);
        drawnMatrix = LocalMatrix(position, rotation) * parentMatrix;
    }
}
