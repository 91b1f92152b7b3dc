namespace Kelm.Scene.Battle.View;

/// <summary>Where the layers of a scenery lie at the first wave, and where they are going.</summary>
public sealed class BattleFieldBackgroundSettings : DataAsset
{
    readonly Vector3 _rootStart, _rootEnd;
    readonly Color _baseColor = Color.Black, _light = Color.White;
    readonly ImageSetting _groundImage = new(), _backImage = new(), _frontImage = new();

    public Color BaseColor => _baseColor;

    /// <summary>Falls on all layers, but on nobody who fights.</summary>
    public Color Light => _light;

    public ImageSetting GroundImageSettings => _groundImage;
    public ImageSetting BackImageSettings => _backImage;
    public ImageSetting FrontImageSettings => _frontImage;

    public Vector3 GetRootPosition(int waveNum, int maxWaveNum) => _rootStart + (_rootEnd - _rootStart) * Way(waveNum, maxWaveNum);

    /// <summary>Even the last wave has some way before it.</summary>
    static float Way(int waveNum, int maxWaveNum) => Math.Max(0, waveNum - 1) / (float)Math.Max(1, maxWaveNum);

    public sealed class ImageSetting
    {
        readonly Vector2 _positionFrom, _positionTo;
        readonly float _scaleFrom = 1, _scaleTo = 1;

        public Vector2 GetAnchoredPosition(int waveNum, int maxWaveNum) => _positionFrom + (_positionTo - _positionFrom) * Way(waveNum, maxWaveNum);
        public float GetScale(int waveNum, int maxWaveNum) => _scaleFrom + (_scaleTo - _scaleFrom) * Way(waveNum, maxWaveNum);
    }
}
