namespace Kelm.Popup.AgeVerification;

/// <summary>A wheel of numbers, the highest at the top. It can be flung, and comes to rest on one of them.</summary>
public sealed class TimeScroller : Component, IBeginDrag, IEndDrag, IScroll
{
    const float SnapVelocity = 100; // below it the wheel no longer follows the hand's swing
    const float SnapPeriod = 0.3f;
    const float MovedSnapPeriod = 0.5f;

    readonly UiRect _elementRoots = null!;
    readonly ScrollView _scrollRect = null!;
    readonly TimeScrollerElement _element = null!;
    readonly List<TimeScrollerElement> _elementInstances = [];
    int _currentSelectedIndex, _cachedMinTime, _cachedMaxTime;
    float _cachedElementHeight = 40, _notches;
    CancellationTokenSource? _runningSnapTask;

    /// <summary>What is selected, told while the player turns.</summary>
    public Subject<int> OnValueChanged { get; } = new();

    public void Initialize(int min, int max, int startValue)
    {
        (_cachedMinTime, _cachedMaxTime) = (min, max);
        for (var value = max; value >= min; value--)
        {
            if (value == startValue) _currentSelectedIndex = value - min;
            var element = _element.Clone(_elementRoots);
            element.SetText(value);
            _elementInstances.Add(element);
        }
        if (_elementInstances.Count == 0) return;
        _cachedElementHeight = _elementInstances[0].Rect.Size.Y;
        SnapHeight(SnapPeriod, DestroyToken).Forget();
    }

    /// <summary>For wheels that begin with 1: days, of which months have more or fewer. Nobody is told when the selected one is gone.</summary>
    public void UpdateMaxValue(int max)
    {
        _cachedMaxTime = max;
        if (_currentSelectedIndex > max - _cachedMinTime)
        {
            _currentSelectedIndex = max - _cachedMinTime;
            SnapHeight(MovedSnapPeriod, DestroyToken).Forget();
        }
        for (var i = 0; i < _elementInstances.Count; i++) _elementInstances[^(i + 1)].Object.IsOn = i < max;
    }

    public int GetSelectedValue() => _cachedMinTime + _currentSelectedIndex;

    public void OnBeginDrag(PointerEvent e) => _runningSnapTask?.Cancel(); // or it would pull against the hand

    public void OnEndDrag(PointerEvent e)
    {
        UpdateIndex();
        Restart(WaitForSnapHeight);
    }

    /// <summary>A notch is one number, however fast the wheel is turned.</summary>
    public void OnScroll(PointerEvent e)
    {
        _notches += e.Wheel.Y;
        var steps = (int)_notches;
        if (steps == 0) return;
        _notches -= steps;
        Select(_currentSelectedIndex + steps);
        Restart(token => SnapHeight(SnapPeriod, token));
    }

    protected override void OnCreated() => _scrollRect.FollowsWheel = false;

    protected override void OnDestroyed() => OnValueChanged.Dispose();

    void Restart(Func<CancellationToken, Task> motion)
    {
        _runningSnapTask?.Cancel();
        _runningSnapTask = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        motion(_runningSnapTask.Token).Forget();
    }

    void UpdateIndex() => Select((int)(0.5f - _elementRoots.AnchoredPosition.Y / _cachedElementHeight));

    void Select(int index)
    {
        index = Math.Clamp(index, 0, Math.Max(0, _cachedMaxTime - _cachedMinTime));
        if (index == _currentSelectedIndex) return;
        _currentSelectedIndex = index;
        OnValueChanged.OnNext(GetSelectedValue());
    }

    async Task WaitForSnapHeight(CancellationToken token)
    {
        while (MathF.Abs(_scrollRect.Velocity.Y) >= SnapVelocity)
        {
            UpdateIndex();
            await Wait.NextFrame(token);
        }
        UpdateIndex();
        await SnapHeight(SnapPeriod, token);
    }

    /// <summary>Glides to the selected number, ever slower.</summary>
    async Task SnapHeight(float snapPeriod, CancellationToken token)
    {
        var target = new Vector2(_elementRoots.AnchoredPosition.X, -_cachedElementHeight * _currentSelectedIndex);
        _scrollRect.Velocity = Vector2.Zero;
        for (var time = 0f; time < snapPeriod;)
        {
            time += Time.Delta;
            await Wait.NextFrame(token);
            _elementRoots.AnchoredPosition = Vector2.Lerp(_elementRoots.AnchoredPosition, target, Math.Min(1, time / snapPeriod));
            _scrollRect.Velocity = Vector2.Zero;
        }
    }
}

public sealed class TimeScrollerElement : Component
{
    readonly RichLabel _elementText = null!;

    public void SetText(int number) => _elementText.Text = $"{number}";
}
