/// <summary>Turns and sways an object by itself, also while the game stands still.</summary>
public sealed class AudioSpectrumObjectRotate : Component
{
    readonly float _rotateSpeed = 1;

    /// <summary>Degrees a second.</summary>
    readonly Vector3 _rotateAngle;
    readonly float _sinSpeed = 0.1f;
    readonly Vector3 _sinAngle;

    /// <summary>How far it moves along its own depth.</summary>
    readonly float _ztrans = 3;
    readonly bool _rev;
    float _totalTime;

    protected override void OnLateUpdate()
    {
        var seconds = Time.UnscaledDelta;
        _totalTime += seconds;
        var sway = MathF.Sin(_totalTime) * seconds * _sinSpeed;
        var sign = _rev ? -1 : 1;
        Transform.Position += Transform.Forward * (sway * _ztrans);
        Turn(_rotateAngle * (seconds * _rotateSpeed * sign));
        Turn(_sinAngle * (sway * sign));
    }

    void Turn(Vector3 angles) => Transform.LocalRotation *= Transform.ToRotation(angles);
}
