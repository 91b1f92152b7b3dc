namespace Kelm.UIParts.Button;

/// <summary>One button that goes round several states.</summary>
public sealed class ToggleButtonView : Component
{
    ButtonView _buttonView = null!;
    bool _disableClickToggle;
    Contents[] _switchContents = [];

    public ButtonView ButtonView => _buttonView;
    public ReactiveValue<int> Index { get; } = new();

    protected override void OnCreated()
    {
        _buttonView.OnClick().Subscribe(_ =>
        {
            if (!_disableClickToggle) Index.Set((Index.Value + 1) % _switchContents.Length);
        }).RegisterTo(DestroyToken);
        Index.Subscribe(index =>
        {
            for (var i = 0; i < _switchContents.Length; i++) _switchContents[i].SetActive(i == index);
        }).RegisterTo(DestroyToken);
    }

    /// <summary>What is seen in one state.</summary>
    public sealed class Contents
    {
        SceneObject[] _gameObjects = [];

        public void SetActive(bool isActive)
        {
            foreach (var one in _gameObjects) one.IsOn = isActive;
        }
    }
}
