/*
 * Draws the rows of the news screen: headlines, whose taps go to OnSelect of the shared view
 * model, and banners, which are passed to their own view. A row may be given new data again and
 * again, so UpdateData sets each part anew and replaces the former click subscription.
 */
using Api.Information.Top;
using Framework.View.UIParts.Banner;
using Kelm.Core.Utils;
using Kelm.UIParts.Button;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Scene.News;

public sealed class InformationListView : VerticalGridListManager<InformationListItemView, Information, InformationViewModel>;

public sealed class BannerListView : VerticalGridListManager<BannerListItemView, BannerViewModel>;

/// <summary>The headline of one piece of news.</summary>
public sealed class InformationListItemView : ListItemViewAnimation<Information, InformationViewModel>
{
    /// <summary>
    /// The nullable parts may be absent from a row's layout; UpdateData skips whatever is missing.
    /// </summary>
    readonly RichLabel? _labelText;
    readonly Image? _labelImage;

    /// <summary>One for each kind; later kinds share the last one.</summary>
    readonly Color[] _labelImageColors = [];

    readonly SceneObject? _newObj;
    readonly RichLabel? _descriptionText;
    readonly RichLabel? _dayText;
    readonly ButtonView? _buttonView;
    /// <summary>
    /// Assigning a new subscription disposes the one before, so a reused row reports only its
    /// present item. Without a button, null is assigned and the old subscription still ends.
    /// </summary>
    readonly SerialDisposable _disposable = new();

    public override void UpdateData(Information data)
    {
        _labelText.OrNull()?.Text = NewsStrings.LabelOf(data.InformationType);
        // With three colours, type 1 takes index 1 and type 5 is clamped to index 2. The length is
        // checked first because Clamp throws when its upper bound, here -1 for an empty array,
        // lies below the lower one.
        if (_labelImageColors.Length > 0)
            _labelImage.OrNull()?.Color = _labelImageColors[Math.Clamp((int)data.InformationType, 0, _labelImageColors.Length - 1)];
        // An item counts as new until its key is among the saved read keys, the same test that
        // NewsSceneView uses for the badges.
        _newObj.OrNull()?.IsOn = !InformationSaveData.Instance.ReadKeys.Contains(data.InformationKey);
        _descriptionText.OrNull()?.Text = data.Title;
        _dayText.OrNull()?.Text = NewsStrings.DateValue.Format(TimeUtility.FromUnixTimeToLocalTime(data.PublishAt));
        _disposable.Disposable = _buttonView.OrNull()?.OnClick().Subscribe(_ => Context.OnSelect.OnNext(data));
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        base.OnDestroyed();
    }
}

public sealed class BannerListItemView : ListItemViewAnimation<BannerViewModel>
{
    readonly BannerView _view = null!;

    public override void UpdateData(BannerViewModel data) => _view.UpdateView(data);
}

[MasterStringHolder]
public static class NewsStrings
{
    public static readonly MasterString DateValue = "{0:yyyy/M/d}";

    /// <summary>
    /// A type that is not listed gets dashes instead of an exception, so an unknown kind of news
    /// cannot break the list.
    /// </summary>
    public static string LabelOf(InformationType type) => type switch
    {
        InformationType.Event => "イベント",
        InformationType.Gacha => "ガチャ",
        InformationType.Campaign => "キャンペーン",
        InformationType.Update => "アップデート",
        InformationType.Other => "その他",
        InformationType.Bug => "不具合",
        InformationType.Maintenance => "メンテナンス",
        _ => "----",
    };
}
