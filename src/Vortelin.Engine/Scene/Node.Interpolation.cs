namespace Vortelin.Engine;

public sealed partial class Node
{
    private const int Never = -1;

    /// <summary>A move longer than this within one physics step is a jump, and is drawn as one.</summary>
    private const float LongestGlide = 1.5f;

    private Vector2 positionBeforeStep;
    private float rotationBeforeStep;
    private int movedInStep = Never;
    private int turnedInStep = Never;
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
        movedInStep = turnedInStep = Never;
        ForgetDrawnMatrix();
    }

    // Position and rotation are tracked apart: a bullet that flies in the physics step may be spun every frame.
    private void RememberPosition()
    {
        if (BeginsGlide(ref movedInStep))
            positionBeforeStep = localPosition;
    }

    private void RememberRotation()
    {
        if (BeginsGlide(ref turnedInStep))
            rotationBeforeStep = localRotation;
    }

    /// <summary>Notes a change, and tells whether it is the first of this physics step.</summary>
    private bool BeginsGlide(ref int changedInStep)
    {
        var isFirst = changedInStep != Time.StepCount;
        changedInStep = Time.InPhysicsStep && placedInStep != Time.StepCount ? Time.StepCount : Never;
        return isFirst;
    }

    private void ForgetDrawnMatrix()
    {
        if (drawnFrame == Never)
            return;
        drawnFrame = Never;
        foreach (var child in children)
            child.ForgetDrawnMatrix();
    }

    private void UpdateDrawnMatrix()
    {
        drawnMatrix = WorldMatrix;
        drawnFrame = Time.FrameCount;

        var parentMatrix = Parent?.DrawnMatrix ?? Matrix3x2.Identity;
        var glides =
            movedInStep == Time.StepCount
            && Vector2.DistanceSquared(positionBeforeStep, localPosition) < LongestGlide * LongestGlide;
        var swings = turnedInStep == Time.StepCount && rotationBeforeStep != localRotation;
        isDrawnBehind = glides || swings || Parent is { isDrawnBehind: true };
        if (!isDrawnBehind)
            return;

        var position = glides ? Vector2.Lerp(positionBeforeStep, localPosition, Time.StepBlend) : localPosition;
        float rotation = swings ? Maths.LerpAngle(rotationBeforeStep, localRotation, Time.StepBlend) : localRotation;
        drawnMatrix = LocalMatrix(position, rotation) * parentMatrix;
    }
}
