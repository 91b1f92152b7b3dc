/*
 * Fills the King detail screen: level and grade, figure, battle values, skills, profile, maker and
 * voices. UpdateViewAsync is the way in for each King. It stops the running voice and shows the
 * basic state at once, then waits for the small figure and fills in the rest only if no newer King
 * was asked for meanwhile. Initialize resets the main tab and is separate, so that paging between
 * Kings leaves that tab as it is.
 */
using Kelm.Core.AssetLoader;
using Kelm.SpriteTables;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;
using Kelm.UIParts.Gauge;
using Kelm.UIParts.King;
using Kelm.UIParts.Maker;

namespace Kelm.Scene.CharaDetail;

public sealed class CharaDetailView : Component
{
    /// <summary>
    /// The id is padded to ten digits: King 12 gives "FullSD_0000000012".
    /// </summary>
    const string SmallFigurePath = "CardImage/SDChara/FullSD_{0:0000000000}";

    readonly KingImageView _kingImageView = null!;
    readonly Image _sdImage = null!;
    readonly RichLabel _nameText = null!, _levelText = null!, _maxLevelText = null!, _gradeText = null!, _closenessText = null!;
    readonly Image _gradeImage = null!;
    readonly TabButtonListView _charaTab = null!;
    readonly ButtonView _portraitSelectButtonView = null!, _unionSkillsButtonView = null!;
    readonly GaugeViewBase _expGauge = null!;
    readonly RichLabel _expText = null!;
    readonly CardStatusView _statusView = null!;
    readonly CardSkillDetailView _tyrantSkillView = null!, _passiveSkillView = null!;
    readonly TabButtonListView _skillTab = null!;
    readonly RichLabel _anotherNameText = null!, _characterVoiceText = null!, _ageText = null!, _heightText = null!,
        _bloodTypeText = null!, _singerText = null!;
    readonly RichLabel _birthDayText = null!, _weightText = null!, _hobbyText = null!, _descriptionText = null!;
    readonly MakerImageView _makerImageView = null!;
    readonly RichLabel _makerNameText = null!;
    readonly CharaDetailVoiceListView _voiceListView = null!;
    /// <summary>
    /// Number of the latest update; an update that finds another number here after its wait is
    /// outdated.
    /// </summary>
    int _newest;

    public Observable<Unit> OnClickUnionSkillsButtonView => _unionSkillsButtonView.OnClick();
    public Observable<Unit> OnClickPortraitSelectButtonView => _portraitSelectButtonView.OnClick();

    public void Initialize() => _charaTab.TabIndex.Set(0);

    public void StopVoice() => _voiceListView.StopVoice();

    /// <summary>Of several Kings that are asked for quickly, the last one stays.</summary>
    public async Task UpdateViewAsync(UserKing userKing)
    {
        var turn = ++_newest;
        StopVoice();
        var king = userKing.KingMaster;
        ShowState(userKing);
        await _sdImage.AssetLoadAndSetSpriteAsync(new(string.Format(SmallFigurePath, king.Id)));
        // Say King A starts as turn 1 and King B as turn 2 before A's figure is loaded: A resumes,
        // finds 2 and leaves the rest to B. The view may also have been destroyed during the wait,
        // in which case its parts must not be touched.
        if (turn != _newest || !this) return;
        _kingImageView.UpdateView(king);
        ShowExp(userKing);
        _statusView.UpdateView(userKing.BattleParameter, userKing.GetTotalBattleValue());
        _skillTab.TabIndex.Set(0);
        ShowProfile(king);
        var maker = userKing.Maker;
        _makerImageView.UpdateView(maker);
        _makerNameText.Text = maker.CharacterName;
        _tyrantSkillView.UpdateView(king.GetChaosSkill(), 0);
        // A King has no passive skill of his own here: it comes from the first card in the table
        // that belongs to him, and is null when there is none.
        _passiveSkillView.UpdateView(CardMaster.Table.All.FirstOrDefault(card => card.King.Id == king.Id)?.GetPassiveSkill1(), 0);
        // The list is its own context: through it, a row's click reaches Play on this same list,
        // which can stop the previous voice.
        _voiceListView.Initialize(_voiceListView);
        _voiceListView.SetList(new CharaDetailVoiceListViewModel(king).DataList);
    }

    void ShowState(UserKing userKing)
    {
        var level = userKing.LevelDataModel;
        _nameText.Text = userKing.KingMaster.CharacterName;
        _levelText.Text = level.Level.ToString();
        _maxLevelText.Text = level.MaxLevel.ToString();
        _gradeText.Text = userKing.Grade.ToString();
        _gradeImage.Sprite = KingGradeSpriteTable.Instance.GetPanelSprite(userKing.Grade);
        _closenessText.Text = CharaDetailStrings.ClosenessLevel.Format(userKing.ClosenessLevelAndExp.Level);
    }

    void ShowExp(UserKing userKing)
    {
        var exp = userKing.LevelDataModel.GetGaugeDataModel(0);
        // The gauge gets its range from NextExp before the value is set within it. With 30 of 100,
        // the text reads "30/100".
        _expGauge.Initialize(exp.NextExp);
        _expGauge.SetValue(exp.CurrentExp, 0);
        _expText.Text = CharaDetailStrings.ExpCurrentAndNext.Format(exp.CurrentExp, exp.NextExp);
    }

    void ShowProfile(KingMaster king)
    {
        _anotherNameText.Text = king.AnotherName;
        _characterVoiceText.Text = king.CharacterVoice;
        _ageText.Text = king.Age;
        _heightText.Text = king.Height;
        _bloodTypeText.Text = king.BloodType;
        // A null or empty singer name fails the length pattern and shows the question mark
        // instead.
        _singerText.Text = king.GetSingerName() is { Length: > 0 } singer ? CharaDetailStrings.Singer.Format(singer) : CharaDetailStrings.NullOrEmptySinger;
        _birthDayText.Text = king.BirthDay;
        _weightText.Text = king.Weight;
        _hobbyText.Text = king.Hobby;
        _descriptionText.Text = king.Description;
    }
}
