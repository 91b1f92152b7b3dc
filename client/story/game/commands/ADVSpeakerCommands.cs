/*
 * Changes who is on the stage, how they look and who has the word. ADVCommandSpeakerBase works for
 * ADVCommandSpeaker and ADVCommandSpeakerChange, which differ only in IsFocus. A run makes one
 * ADVCommandSpeakerData for each name, creates missing figures unseen, writes the new looks into
 * the parameters kept by ADVCharacterManager, redraws the views from these, and only then shows
 * them. Newcomers without a place go through ADVAutoPositionManager, which calls back into the
 * command to move figures. The small commands at the end change the name plate, the kept hide
 * types and the family of places.
 */
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>
/// How those who speak look and where they stand. Who is not on the stage yet comes. Several are joined by '＆', and so are
/// their dresses, faces and so on; where there are fewer of those, the last one counts for the rest.
/// </summary>
public abstract class ADVCommandSpeakerBase : ADVCommandBase
{
    const float SlideInMoveWidth = 667;
    const float SlideInDuration = 0.3f;
    const float FadeDuration = 0.1f;
    const float NearChangeDuration = 0.2f;
    const string EmptySpeakerName = "なし";
    const string SlideInFromRight = "右から";
    const string SlideInFromLeft = "左から";
    const char MultipleTargetString = '＆';

    [ADVCommandParam] readonly string? _speakerNames;
    [ADVCommandParam("話者名")] readonly string _characterName = "";
    [ADVCommandParam("衣装")] readonly string? _bodyNames;
    [ADVCommandParam("ポーズ")] readonly string? _poseNames;
    [ADVCommandParam("表情")] readonly string? _faceNames;
    [ADVCommandParam("距離感")] readonly string? _nears;

    /// <summary>Only for somebody who comes now. Without it he gets a place like all others.</summary>
    [ADVCommandParam("位置")] readonly string? _positions;
    /// <summary>
    /// Empty or "0" means fading instead. Any other text slides, and unless it names a side, a
    /// newcomer's side follows from where he is to stand.
    /// </summary>
    [ADVCommandParam("スライドイン")] readonly string? _slide;
    [ADVCommandParam("非表示")] readonly string? _hideType;
    /// <summary>
    /// -1 leaves the blush as it is, 1 sets it, and other values take it away.
    /// </summary>
    [ADVCommandParam("頬染め")] readonly int _dyed = -1;

    /// <summary>Seconds; below 0 the usual ones.</summary>
    [ADVCommandParam("登場演出時間")] readonly float _inOutAnimationDuration = -1;
    [ADVCommandParam("状態")] readonly string? _state;

    string[]? _speakerNameArray;

    /// <summary>Whether he also gets the word, and the light.</summary>
    protected abstract bool IsFocus { get; }

    /// <summary>The first one, whose name stands on the plate.</summary>
    public string? SpeakerName => _speakerNames == null ? null : SpeakerNames[0];

    /// <summary>
    /// Split once and kept. There is at least one entry, so [0] exists even without a name and is
    /// then "".
    /// </summary>
    internal string[] SpeakerNames => _speakerNameArray ??= (_speakerNames ?? "").Split(MultipleTargetString);

    bool IsSlide => !string.IsNullOrEmpty(_slide) && _slide != "0";

    public override async Task DoCommandAsync(ADVCommandArgs args)
    {
        var provider = args.Provider;
        var speakers = new List<ADVCommandSpeakerData>();
        foreach (var speaker in MakeSpeakerDataList(provider))
        {
            // HideExistence drops the speaker altogether. If only his image is hidden he stays in
            // the list and can still get the word, though no figure is made.
            if (speaker.HideType == ADVCharacterHideType.HideExistence) continue;
            speakers.Add(speaker);
            if (!ADVCharacterHideTypeHelper.IsHideCharacterImage(speaker.HideType))
                speaker.IsCreateCommand = await TryCreateCharacterAsync(args, speaker.SpeakerName);
        }
        // Set on each run, also by ADVCommandSpeakerChange: true when nobody is left, and a single
        // remaining speaker is enough to make it false again.
        provider.Get<ADVMessageManager>()!.IsSkipMessage = speakers.Count == 0;
        if (speakers.Count == 0) return;
        if (IsFocus) await PreFocusAsync(args);
        // The looks are finished before anybody is shown, so that no newcomer appears with an
        // unready picture. Within each of the two steps the speakers go on side by side.
        await Wait.All(speakers.Select(speaker => UpdateCharacterParameterAsync(provider, speaker)).ToArray());
        await Wait.All(speakers.Select(speaker => ShowCharacterAsync(provider, speaker, args.CancellationToken)).ToArray());
        if (IsFocus) SetCharacterFocus(provider);
    }

    /// <summary>Writes down how they look, without showing anybody.</summary>
    public void DeployCharacterParams(ADVProvider provider)
    {
        // No figure is created here, so IsCreateCommand stays false, and a speaker of whom the
        // command says nothing keeps his parameters. HideType is not looked at.
        foreach (var speaker in MakeSpeakerDataList(provider)) UpdateCurrentCharacterParam(provider, speaker);
        if (IsFocus) UpdateCurrentSpeaker(provider);
    }

    internal List<ADVCommandSpeakerData> MakeSpeakerDataList(ADVProvider provider)
    {
        var (bodies, poses, faces, positions, nears, states) = (Split(_bodyNames), Split(_poseNames), Split(_faceNames), Split(_positions), Split(_nears),
            Split(_state));
        return [.. SpeakerNames.Select((name, i) =>
            new ADVCommandSpeakerData(name, At(bodies, i), At(poses, i), At(faces, i), At(positions, i), At(nears, i), At(states, i),
            _hideType == null ? provider.Get<ADVCharacterManager>()!.GetHideType(name) : ADVCharacterHideTypeHelper.Parse(_hideType)))];

        static string[] Split(string? values) => values?.Split(MultipleTargetString) ?? [""];
        // The last value repeats: with three names and the faces "a＆b", index 2 becomes Min(2, 1)
        // = 1, so the third gets b too. A missing text has been split into one "", which then
        // counts for everybody.
        static string At(string[] values, int index) => values[Math.Min(index, values.Length - 1)];
    }

    static ADVCharacterViewBase? GetCharacterView(ADVProvider provider, string name) => provider.Get<ADVViewObjectManager>()!.Get(name) as ADVCharacterViewBase;

    static async Task<bool> TryCreateCharacterAsync(ADVCommandArgs args, string name)
    {
        // Null means no new figure, and the speaker is treated as one already there. A new one is
        // made invisible at once, or he would show before he has his look and place.
        if (await args.Provider.Get<ADVCharacterManager>()!.CreateCharacterAsync(name) is not { } view) return false;
        await view.FadeAsync(FadeType.FadeOut, 0, args.CancellationToken);
        return true;
    }

    /// <summary>The light goes over to a new speaker before he changes.</summary>
    async Task PreFocusAsync(ADVCommandArgs args)
    {
        if (args.Provider.Get<ADVMessageParameterManager>()!.CurrentSpeaker?.CharacterName == SpeakerNames[0]) return;
        SetSpeakerBrightness(args.Provider);
        var pause = NearChangeDuration * args.Status.ViewSpeed;
        if (pause > 0) await Wait.Seconds(pause, args.CancellationToken);
    }

    void SetSpeakerBrightness(ADVProvider provider)
    {
        foreach (var view in provider.Get<ADVViewObjectManager>()!.GetAll<ADVCharacterViewBase>()) view.SetSpeakerBrightness(SpeakerNames);
    }

    /// <summary>Whether he looks different now.</summary>
    bool UpdateCurrentCharacterParam(ADVProvider provider, ADVCommandSpeakerData data)
    {
        // A newcomer goes on even when nothing is said of him, since his view has yet to be
        // initialized. After false, UpdateCharacterParameterAsync redraws only a character marked
        // dirty.
        if (data is { BodyName: "", PoseName: "", FaceName: "", Near: "", State: "", IsCreateCommand: false } && _dyed == -1) return false;
        var manager = provider.Get<ADVCharacterManager>()!;
        var param = manager.GetCurrentParameter(data.SpeakerName);
        if (data.BodyName.Length > 0) param.BodyName = data.BodyName;
        if (data.PoseName.Length > 0) param.PoseName = data.PoseName;
        if (data.FaceName.Length > 0) param.FaceName = data.FaceName;
        if (data.Near.Length > 0) param.NearName = data.Near;
        if (_dyed != -1) param.Dyed = _dyed == 1;
        if (data.State.Length > 0) param.StateName = data.State;
        // Has to follow the change of NearName, from which the suffix is taken.
        param.AtlasSuffix = provider.Get<ADVNearManager>()!.GetAtlasSuffix(param.NearName);
        param.ExtraParts = manager.GetCurrentExtraParts(data.SpeakerName);
        return true;
    }

    async Task UpdateCharacterParameterAsync(ADVProvider provider, ADVCommandSpeakerData data)
    {
        if (ADVCharacterHideTypeHelper.IsHideCharacterImage(data.HideType)) return;
        var manager = provider.Get<ADVCharacterManager>()!;
        if (!UpdateCurrentCharacterParam(provider, data) && !manager.IsDirty(data.SpeakerName)) return;
        // Without a view the parameters may already be written, but a dirty mark stays, so a later
        // command that finds a view makes up for the redraw.
        if (GetCharacterView(provider, data.SpeakerName) is not { } view) return;
        manager.SetDirty(data.SpeakerName, false);
        view.ViewSpeed = provider.Status.ViewSpeed;
        await view.InitializeAsync(manager.GetCurrentParameter(data.SpeakerName));
    }

    async Task ShowCharacterAsync(ADVProvider provider, ADVCommandSpeakerData data, CancellationToken token)
    {
        if (ADVCharacterHideTypeHelper.IsHideBody(data.HideType) || GetCharacterView(provider, data.SpeakerName) is not { } view) return;
        var nearManager = provider.Get<ADVNearManager>()!;
        if (!data.IsCreateCommand)
        {
            // Somebody already there changes his distance only if the command gives one; a
            // position or a slide does nothing to him here.
            if (data.Near.Length > 0) await nearManager.NearAsync(view, data.Near, NearChangeDuration * provider.Status.ViewSpeed, token);
            return;
        }
        await nearManager.NearAsync(view, data.Near, 0, token);
        if (data.Position.Length > 0)
        {
            // With a place of his own he takes no slot, so nobody has to make room.
            await ShowCharacterAsync(provider, view, data.Position, true, token);
            return;
        }
        var places = provider.Get<ADVAutoPositionManager>()!;
        places.AddTarget(view);
        // Comes after AddTarget so that he is counted in. Those who must leave their place go
        // through ReplaceReadyAsync first; then the ShowCharacterAsync below is called for them
        // and for the newcomer.
        await places.ReplaceAsync(provider, ReplaceReadyAsync, ShowCharacterAsync, token);
    }

    async Task ShowCharacterAsync(ADVProvider provider, ADVCharacterViewBase view, string position, bool isNew, CancellationToken token)
    {
        var target = provider.Get<ADVViewObjectManager>()!.CreatePositionTarget(position)?.ToVector(view) ?? view.Position;
        if (!IsSlide)
        {
            view.Position = target;
            view.Show();
            await view.FadeAsync(FadeType.FadeIn, GetAnimationDuration(provider, FadeDuration), token);
            return;
        }
        if (isNew)
        {
            // A named side wins; else the target decides: X 200 starts at 667, X 0 or -200 at
            // -667. Those who make room skip this and slide from where they are.
            var isFromRight = _slide != SlideInFromLeft && (_slide == SlideInFromRight || target.X > 0);
            view.RectTransform.LocalPosition = view.RectTransform.LocalPosition with { X = isFromRight ? SlideInMoveWidth : -SlideInMoveWidth };
            view.Show();
        }
        // Newcomers were created faded out, so they have to become visible at once for the slide
        // to be seen.
        await view.FadeAsync(FadeType.FadeIn, 0, token);
        await view.MoveAsync(null, target, Ease.Unset, GetAnimationDuration(provider, SlideInDuration), token);
    }

    /// <summary>Who makes room goes unseen, or else slides.</summary>
    Task ReplaceReadyAsync(ADVProvider provider, ADVCharacterViewBase view, CancellationToken token) =>
        IsSlide ? Task.CompletedTask : view.FadeAsync(FadeType.FadeOut, GetAnimationDuration(provider, FadeDuration), token);

    /// <summary>
    /// 0 is a given time and means at once; only below 0 does the default count. With ViewSpeed 0.5
    /// the usual slide takes 0.3 * 0.5 = 0.15 seconds.
    /// </summary>
    float GetAnimationDuration(ADVProvider provider, float defaultDuration) =>
        (_inOutAnimationDuration >= 0 ? _inOutAnimationDuration : defaultDuration) * provider.Status.ViewSpeed;

    void SetCharacterFocus(ADVProvider provider)
    {
        UpdateCurrentSpeaker(provider);
        provider.Get<ADVMessageManager>()!.UpdateSpeaker(SpeakerNames[0], GetDisplayName(provider), false);
        // Done again because PreFocusAsync returns early when the first speaker stays, though the
        // names beside his may have changed.
        SetSpeakerBrightness(provider);
    }

    void UpdateCurrentSpeaker(ADVProvider provider) =>
        provider.Get<ADVMessageParameterManager>()!.SetCurrentSpeaker(provider.Get<ADVCharacterManager>()!.GetCurrentParameter(SpeakerNames[0]));

    /// <summary>
    /// A name given by the command comes first. Without one, an empty speaker or なし leaves the
    /// plate empty, and any other name is converted.
    /// </summary>
    string GetDisplayName(ADVProvider provider) =>
        _characterName.Length > 0 ? _characterName
        : SpeakerNames[0] is "" or EmptySpeakerName ? ""
        : provider.Get<ADVMessageParameterManager>()!.ConvertSpeakerName(SpeakerNames[0]);
}

/// <summary>What one line says of one speaker. Empty: as before.</summary>
public sealed record ADVCommandSpeakerData(
    string SpeakerName, string BodyName, string PoseName, string FaceName, string Position, string Near, string State, ADVCharacterHideType HideType)
{
    /// <summary>He has come with this line.</summary>
    public bool IsCreateCommand { get; set; }
}

/// <summary>Gives somebody the word.</summary>
[ADVCommand("話者")]
public sealed class ADVCommandSpeaker : ADVCommandSpeakerBase
{
    protected override bool IsFocus => true;
}

/// <summary>Changes how somebody looks, while another one speaks.</summary>
[ADVCommand("表示更新")]
public sealed class ADVCommandSpeakerChange : ADVCommandSpeakerBase
{
    protected override bool IsFocus => false;
}

/// <summary>Another name on the plate of whoever speaks.</summary>
[ADVCommand("話者名")]
public sealed class ADVCommandSpeakerName : ADVCommandBase
{
    [ADVCommandParam] readonly string? _characterName;
    [ADVCommandParam("アイコン非表示")] readonly int _hideIcon = -1;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        var messages = args.Provider.Get<ADVMessageManager>()!;
        // Keeps the name of the last speaker and changes what is displayed. The current speaker,
        // by whom voices are sought, is not set here.
        messages.UpdateSpeaker(messages.LastSpeaker.Value?.SpeakerName, _characterName ?? "", _hideIcon > 0);
        return Task.CompletedTask;
    }
}

/// <summary>What is kept of somebody from now on, or of "全て".</summary>
[ADVCommand("話者表示設定")]
public sealed class ADVCommandSpeakerSetting : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _characterName = "";
    [ADVCommandParam("非表示")] readonly string? _hideType;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        // Without 非表示 nothing changes. MakeSpeakerDataList asks the same manager for a type when a
        // line gives none of its own.
        if (_hideType != null) args.Provider.Get<ADVCharacterManager>()!.SetHide(_characterName, ADVCharacterHideTypeHelper.Parse(_hideType));
        return Task.CompletedTask;
    }
}

/// <summary>Another family of places for those who come without one.</summary>
[ADVCommand("自動配置設定")]
public sealed class ADVCommandAutoPositionSetting : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _typeName = "";

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        args.Provider.Get<ADVAutoPositionManager>()!.SetAutoPositionType(_typeName);
        return Task.CompletedTask;
    }
}
