/*
 * Lets the player pick one rule for one side from a list. The view model filters the rules and
 * carries the Subject through which a row reports its tap; the rows reach it as their Context. The
 * first id sent there ends the popup and becomes its answer, so no button is needed to confirm.
 */
using Kelm.Popup.SelectGambit.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Popup.SelectGambit.ViewModel
{
    /// <summary>The rules for one side; the first is none.</summary>
    public sealed class SelectGambitPopupViewModel(BattleFilterTargetTeam team)
    {
        /// <summary>
        /// Rule 0 passes whatever its own side is, so it can be chosen for either side; the others
        /// pass only if they are for the given one.
        /// </summary>
        public GambitMaster[] DataList { get; } = [.. GambitMaster.Table.All.Where(gambit => gambit.Id == 0 || gambit.TargetTeam == team)];
        public Subject<int> OnSelectGambit { get; } = new();

        /// <summary>The rule that holds now.</summary>
        public uint CurrentId { get; init; }
    }
}

namespace Kelm.Popup.SelectGambit.View
{
    [MasterStringHolder]
    public static class SelectGambitPopupStrings
    {
        public static readonly MasterString PopupTitle = "思考選択";
    }

    /// <summary>Answers the rule that the player taps, or -1.</summary>
    public sealed class SelectGambitPopup : DefaultPopupContentBase<SelectGambitPopup, SelectGambitPopupViewModel>
    {
        readonly SelectGambitPopupListView _view = null!;

        public override async Task InitializeAsync(SelectGambitPopupViewModel viewModel)
        {
            PopupFrame.SetTitle(SelectGambitPopupStrings.PopupTitle);
            _view.Initialize(viewModel);
            _view.SetList(viewModel.DataList);
            await AddButtonAsync(PopupButtonData.Cancel);
            // Only the first tap counts, and the token ends the wait if the popup is destroyed
            // without one.
            PopupFrame.AddCloseTask(viewModel.OnSelectGambit.FirstAsync(DestroyToken));
        }
    }

    public sealed class SelectGambitPopupListView : VerticalGridListManager<SelectGambitPopupListItemView, GambitMaster, SelectGambitPopupViewModel>;

    public sealed class SelectGambitPopupListItemView : ListItemViewAnimation<GambitMaster, SelectGambitPopupViewModel>
    {
        readonly RichLabel _gambitNameText = null!;
        readonly ButtonView _buttonView = null!;
        readonly Image _sign = null!;

        /// <summary>What a rule looks at. A battle value has a sign of its own.</summary>
        readonly Dictionary<GambitType, Sprite> _signs = [];
        readonly Dictionary<GambitTargetParamType, Sprite> _valueSigns = [];
        IDisposable? _disposable;

        public override void UpdateData(GambitMaster data)
        {
            // Rows are filled again with other data. If the old click stayed, one tap would also
            // send the id of the rule shown before.
            _disposable?.Dispose();
            _disposable = _buttonView.OnClick().Subscribe(_ => Context.OnSelectGambit.OnNext((int)data.Id));
            _gambitNameText.Text = data.Name;
            // Only a rule of type Param is looked up by its value. A type or value without an
            // entry makes the lookup throw, so a new one needs its sprite here too.
            _sign.Sprite = data.Type == GambitType.Param ? _valueSigns[data.TargetParamType] : _signs[data.Type];
            _buttonView.SetSelected(data.Id == Context.CurrentId);
        }

        protected override void OnDestroyed()
        {
            base.OnDestroyed();
            _disposable?.Dispose();
        }
    }
}
