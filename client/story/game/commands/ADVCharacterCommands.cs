/*
 * Story commands that act on characters and on how the stage shows them. Each turns its written
 * names, colours or positions into calls on managers and views from args.Provider. Commands that
 * only store a setting return a completed task, so the story doesn't wait for them, while
 * flashing, focusing, leaving and the first-meeting effect return the task of what they started.
 * Flash, focus and leave multiply their times by Status.ViewSpeed.
 */
using Vintrel.ADV;

namespace Kelm.ADV;

// The first three are seen when their character is drawn next.

[ADVCommand("アクセサリー設定")]
public sealed class ADVCommandExtraParts : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _characterName = "";
    [ADVCommandParam("対象")] readonly string? _partsName;
    [ADVCommandParam("状態")] readonly string? _state;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        // Accessory and state are optional and reach the manager as null if they are not written.
        args.Provider.Get<ADVCharacterManager>()!.SetExtraPartsState(_characterName, _partsName, _state);
        return Task.CompletedTask;
    }
}

/// <summary>Who carries whom, from the next entrance on.</summary>
[ADVCommand("親子関係設定")]
public sealed class ADVCommandRelationshipSetting : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _relationName = "";
    [ADVCommandParam("状態", true)] readonly string _state = "";

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        args.Provider.Get<ADVCharacterManager>()!.UpdateRelationshipState(_relationName, _state);
        return Task.CompletedTask;
    }
}

[ADVCommand("衣装設定")]
public sealed class ADVCommandSetCostume : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _characterName = "";
    [ADVCommandParam("衣装", true)] readonly string _bodyName = "";

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        var manager = args.Provider.Get<ADVCharacterManager>()!;
        // The dress name is not checked here. An unknown one is noticed only when
        // ADVCharacterSpriteLoader looks for its body define.
        manager.GetCurrentParameter(_characterName).BodyName = _bodyName;
        manager.SetDirty(_characterName, true);
        return Task.CompletedTask;
    }
}

/// <summary>Characters flash in a colour.</summary>
[ADVCommand("キャラ明滅")]
public sealed class ADVCommandFlickering : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _objectName = "";
    [ADVCommandParam("色", true)] readonly string _colorName = "";
    /// <summary>
    /// With only the colour written, In and Out are 0: the colour appears at once, holds for 0.5
    /// times the view speed and disappears at once.
    /// </summary>
    [ADVCommandParam("時間")] readonly float _durationHold = 0.5f;
    [ADVCommandParam("In")] readonly float _durationIn;
    [ADVCommandParam("Out")] readonly float _durationOut;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        var (manager, speed) = (args.Provider.Get<ADVViewObjectManager>()!, args.Status.ViewSpeed);
        var color = args.Provider.Get<ADVColorTable>()!.ToColor(_colorName);
        // At speed 0 or below the flash is left out altogether. OfType drops names without an
        // object as well as objects that are not characters. ToArray starts all flashes together,
        // and the command ends with the longest. In 0.2 and a hold of 0.5 at speed 0.5 become 0.1
        // and 0.25.
        return speed <= 0 ? Task.CompletedTask : Wait.All(manager.SplitObjectNames(_objectName).Select(manager.Get).OfType<ADVCharacterView>()
            .Select(view => view.ViewImage.FlickeringAsync(color, _durationIn * speed, _durationHold * speed, _durationOut * speed)).ToArray());
    }
}

/// <summary>Looks at one point of the stage from near.</summary>
[ADVCommand("フォーカス")]
public sealed class ADVCommandFocus : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _position = "";
    [ADVCommandParam("倍率")] readonly float _scale = 1;
    [ADVCommandParam("時間")] readonly float _duration;
    /// <summary>
    /// Taking the text from the enum member with nameof lets the compiler catch a renaming that
    /// would otherwise leave a wrong name for ParseEase.
    /// </summary>
    [ADVCommandParam("Ease")] readonly string _easeType = nameof(Ease.Unset);

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        var ease = ADVTweenExtensions.ParseEase(_easeType);
        var target = args.Provider.Get<ADVViewObjectManager>()!.CreatePositionTarget(_position);
        return args.Provider.Get<ADVFocusView>()!.FocusAsync(target, _scale, _duration * args.Status.ViewSpeed, ease, args.CancellationToken);
    }
}

/// <summary>A tint from head to foot, which stays until its end is written.</summary>
[ADVCommand("キャラグラデーション")]
public sealed class ADVCommandGradation : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _objectName = "";
    [ADVCommandParam("上部色")] readonly string? _colorNameTop;
    [ADVCommandParam("下部色")] readonly string? _colorNameBottom;
    [ADVCommandParam("終了")] readonly int _isFinish;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        var (manager, colors) = (args.Provider.Get<ADVViewObjectManager>()!, args.Provider.Get<ADVColorTable>()!);
        // The colours are looked up once for all names, and also when the tint is being ended,
        // though they are not used then.
        var (top, bottom) = (colors.ToColor(_colorNameTop), colors.ToColor(_colorNameBottom));
        foreach (var name in manager.SplitObjectNames(_objectName))
        {
            // Any number but 0 ends the tint, even a negative one, unlike 消背景, where only a number
            // above 0 counts as the end. The null setting is what switches the tint off in the
            // view.
            var setting = _isFinish != 0 ? null : new ADVCharacterViewImage.GradationSetting { ColorHead = top, ColorBottom = bottom };
            // The manager is told even if the character has no view at the moment. A view that
            // exists is changed directly as well, so the tint shows without a new drawing.
            args.Provider.Get<ADVCharacterManager>()!.SetGradation(name, setting);
            (manager.Get(name) as ADVCharacterView)?.ViewImage.SetGradation(setting);
        }
        return Task.CompletedTask;
    }
}

/// <summary>Leaves the stage, on the way to somewhere if that is written.</summary>
[ADVCommand("去")]
public sealed class ADVCommandLeave : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _objectName = "";
    [ADVCommandParam("時間")] readonly float _duration = 0.1f;
    [ADVCommandParam("To")] readonly string? _moveTo;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        var (manager, duration, token) = (args.Provider.Get<ADVViewObjectManager>()!, _duration * args.Status.ViewSpeed, args.CancellationToken);
        // Without To this makes a target from null, and MoveAsync is still called with it.
        var target = manager.CreatePositionTarget(_moveTo);
        var names = manager.SplitObjectNames(_objectName);
        // Filling the array starts every move before the first hide begins. Moves and hides then
        // run side by side for the same duration, so the character fades on its way; two names
        // make four tasks, and the command waits for all of them.
        Task[] moves = [.. names.Select(name => manager.MoveAsync(name, target, duration: duration, cancellationToken: token))];
        return Wait.All([.. moves, .. names.Select(name => manager.HideAsync(name, duration, token))]);
    }
}

/// <summary>The player meets somebody for the first time.</summary>
[ADVCommand("初対面演出")]
public sealed class ADVCommandEffectNewCharacter : ADVCommandBase
{
    /// <summary>
    /// This names the effect to show, while the equal text in the attribute names the command;
    /// changing one does not change the other.
    /// </summary>
    const string EffectName = "初対面演出";

    [ADVCommandParam(isRequired: true)] readonly string _charaName = "";

    /// <summary>
    /// The character's name reaches the effect through the callback, which ShowAsync gets along
    /// with the effect's name. An effect without an ADVEffectNewCharacterView has nothing to
    /// prepare and gets a completed task.
    /// </summary>
    public override Task DoCommandAsync(ADVCommandArgs args) =>
        args.Provider.Get<ADVScreenEffectManager>()!.ShowAsync(EffectName, Vector2.Zero, args.Provider, args.CancellationToken,
        effect => effect.GetComponent<ADVEffectNewCharacterView>()?.InitializeAsync(_charaName, args.CancellationToken) ?? Task.CompletedTask);
}
