namespace Vortelin.Engine;

/// <summary>Shows a value between two limits as the filled share of an image.</summary>
public class ProgressBar : UiComponent
{
    private float value;

    /// <summary>Raised on every real change of the value.</summary>
    public event Action<float>? Changed;

    public required Image Fill { get; init; }

    public float Min
    {
        get;
        set
        {
            field = value;
            Value = this.value;
        }
    }

    public float Max
    {
        get;
        set
        {
            field = value;
            Value = this.value;
        }
    } = 1;

    public bool WholeNumbers { get; set; }

    /// <summary>Held between the limits.</summary>
    public float Value
    {
        get => value;
        set
        {
            var before = this.value;
            SetSilently(value);
            if (this.value != before)
                Changed?.Invoke(this.value);
        }
    }

    /// <summary>The value as a share of the way from <see cref="Min"/> to <see cref="Max"/>.</summary>
    public float Fraction
    {
        get => Maths.InverseLerp(Min, Max, value);
        set => Value = Maths.Lerp(Min, Max, value);
    }

    /// <summary>Changes the value without raising <see cref="Changed"/>.</summary>
    public void SetSilently(float newValue)
    {
        // Progress towards a goal of zero arrives here as NaN.
        newValue = float.IsNaN(newValue) ? Min : newValue;
        value = Maths.Clamp(WholeNumbers ? MathF.Round(newValue) : newValue, Min, Max);
        if (IsAttached)
            ShowValue();
    }

    private protected override void OnAttached()
    {
        base.OnAttached();
        ShowValue();
    }

    private protected virtual void ShowValue() => Fill.FillAmount = Fraction;
}
