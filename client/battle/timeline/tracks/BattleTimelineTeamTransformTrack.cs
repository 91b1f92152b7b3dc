/*
 * Moves and turns the figures of a team around a common centre while a clip plays, then puts them
 * back. The first frame builds a Controller, which records the centre, each figure's starting
 * position and rotation, and its random draws. Each frame then computes the placement from these
 * records, and OnExit disposes the controller to restore them. Because the draws are kept, a
 * figure does not jitter from frame to frame.
 */
namespace Kelm.Scene.Battle.Timeline;

/// <summary>Throws a whole side about, wherever its members stand, and puts them back.</summary>
public sealed class BattleTimelineTeamTransformTrack : TimelineTrack;

public sealed class BattleTimelineTeamTransformClip : BattleTimelineClip<BattleTimelineTeamTransformBehaviour>;

public sealed class BattleTimelineTeamTransformBehaviour : BattleTimelineBehaviour
{
    readonly BattleTimelineTeamSelector _targetTeam = BattleTimelineTeamSelector.OpponentTeam;
    readonly BattleTimelinePositionTarget _target = BattleTimelinePositionTarget.None;
    readonly BattleActionTargetPositionType _positionType = BattleActionTargetPositionType.Ground;
    readonly Vector3 _teamPosition;

    // On a sphere around the middle: how far away, how high, how far round.
    readonly OffsetAndRandomFloat _teamRotateRadius;
    readonly OffsetAndRandomFloat _teamRotateAngleY;
    readonly OffsetAndRandomFloat _teamRotateAngleX;
    readonly OffsetAndRandomVector3 _individualPosition;
    readonly OffsetAndRandomFloat _individualRotateZAxis;
    Controller? _controller;

    protected override void OnFrame(EngineObject? bound, float time, float length) => (_controller ??= new(_targetTeam, this)).ProcessFrame();

    protected override void OnExit()
    {
        _controller?.Dispose();
        _controller = null;
    }

    /// <summary>A value, and how far each one may be from it.</summary>
    public readonly struct OffsetAndRandomFloat
    {
        readonly float _offset, _randomRange;

        /// <summary>
        /// An offset of 10 with a range of 3 gives values from 7 to 13, depending on the draw.
        /// </summary>
        public float GetValue(OffsetAndRandomFixed fixedRandom) => _offset + _randomRange * fixedRandom.Value;
    }

    public readonly struct OffsetAndRandomVector3
    {
        readonly Vector3 _offset, _randomRange;

        /// <summary>
        /// Multiplies component by component, so each axis has its own range and its own draw.
        /// </summary>
        public Vector3 GetValue(OffsetAndRandomFixed x, OffsetAndRandomFixed y, OffsetAndRandomFixed z) =>
            _offset + _randomRange * new Vector3(x.Value, y.Value, z.Value);
    }

    /// <summary>Drawn once, from -1 to 1.</summary>
    public readonly struct OffsetAndRandomFixed
    {
        OffsetAndRandomFixed(float value) => Value = value;

        public float Value { get; }

        public static OffsetAndRandomFixed Create() => new(Dice.Next(-1f, 1));
    }

    sealed class Controller : IDisposable
    {
        readonly BattleTimelineTeamTransformBehaviour _behaviour;
        readonly Vector3 _centerPosition;
        readonly Dictionary<BattleCharacterView, ViewData> _charaDataDict = [];

        public Controller(BattleTimelineTeamSelector targetTeam, BattleTimelineTeamTransformBehaviour behaviour)
        {
            _behaviour = behaviour;
            // Without a position target the centre is the origin.
            _centerPosition = BattleTimelinePositionTargetHelper.GetTargetPosition(behaviour._target)?.Get(behaviour._positionType, Vector3.Zero)
                ?? Vector3.Zero;
            // The starting values are read here, before ProcessFrame first moves anyone.
            foreach (var view in BattleTimelineParameter.Current.GetCharacterViewList(targetTeam)) _charaDataDict[view] = new(view);
        }

        public void ProcessFrame()
        {
            foreach (var (view, data) in _charaDataDict)
                if (view) UpdateCharacterTransform(view, data);
        }

        public void Dispose()
        {
            foreach (var (view, data) in _charaDataDict)
            {
                if (!view) continue;
                // Figures that are gone were skipped above; the others return to the recorded
                // values, whatever the last frame set.
                view.Position.SetPosition(data.DefaultPosition);
                view.ViewBody.SetRotation(data.DefaultRotation);
            }
            _charaDataDict.Clear();
        }

        void UpdateCharacterTransform(BattleCharacterView view, ViewData data)
        {
            // Starts from the recorded position and not the current one, so offsets do not pile up
            // over the frames.
            var away = data.DefaultPosition - _centerPosition;
            // Whoever stands in the middle has no way to be pushed.
            if (away.Length() is > 1e-5f and var distance) away *= (distance + _behaviour._teamRotateRadius.GetValue(data.RandomRadius)) / distance;
            var turn = Transform.ToRotation(
                new(_behaviour._teamRotateAngleY.GetValue(data.RandomYAngle), _behaviour._teamRotateAngleX.GetValue(data.RandomXAngle), 0));
            // The turn is applied while the vector is still relative to the centre. Adding the
            // centre first would swing the figure around the origin instead. The team offset and
            // the individual offset come after the turn and are therefore not rotated.
            view.Position.SetPosition(Vector3.Transform(away, turn) + _centerPosition + _behaviour._teamPosition
                + _behaviour._individualPosition.GetValue(data.RandomOffsetX, data.RandomOffsetY, data.RandomOffsetZ));
            // Replaces the body's rotation and does not add to it. The recorded one returns in
            // Dispose.
            view.ViewBody.SetRotation(
                Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(_behaviour._individualRotateZAxis.GetValue(data.RandomRotation))));
        }

        /// <summary>
        /// One figure's starting state and its draws. Each quantity has a draw of its own, so
        /// radius, angles and offsets vary independently.
        /// </summary>
        sealed class ViewData(BattleCharacterView view)
        {
            public Vector3 DefaultPosition { get; } = view.Position.Position;
            public Quaternion DefaultRotation { get; } = view.ViewBody.Rotation;
            public OffsetAndRandomFixed RandomRadius { get; } = OffsetAndRandomFixed.Create();
            public OffsetAndRandomFixed RandomYAngle { get; } = OffsetAndRandomFixed.Create();
            public OffsetAndRandomFixed RandomXAngle { get; } = OffsetAndRandomFixed.Create();
            public OffsetAndRandomFixed RandomOffsetX { get; } = OffsetAndRandomFixed.Create();
            public OffsetAndRandomFixed RandomOffsetY { get; } = OffsetAndRandomFixed.Create();
            public OffsetAndRandomFixed RandomOffsetZ { get; } = OffsetAndRandomFixed.Create();
            public OffsetAndRandomFixed RandomRotation { get; } = OffsetAndRandomFixed.Create();
        }
    }
}
