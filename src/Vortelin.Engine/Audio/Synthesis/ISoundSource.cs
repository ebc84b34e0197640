namespace Vortelin.Engine;

/// <summary>A description of a sound that can be turned into samples.</summary>
internal interface ISoundSource
{
    float Duration { get; }

    float[] Render();
}
