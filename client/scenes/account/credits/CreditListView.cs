using Kelm.Core.Utility;

namespace Kelm.Popup.Credit;

/// <summary>Those who made the game, one row each.</summary>
public sealed class CreditListView : Component
{
    readonly CreditListItemView _listItemView = null!;
    OrderedComponentPool<CreditListItemView>? _pool;
    CreditListItemView? _last;

    /// <summary>Whether there was anybody to show.</summary>
    public bool HasData { get; private set; }

    /// <summary>Where the last row hangs.</summary>
    public float LastAnchoredPosY => _last.OrNull()?.Rect.AnchoredPosition.Y ?? 0;

    /// <summary>Empties the list.</summary>
    public void Initialize()
    {
        _listItemView.ReturnClones(ref _pool);
        _last = null;
    }

    /// <summary>Adds rows below those that are there.</summary>
    /// <param name="isEndroll">In the words of the end roll.</param>
    public void UpdateData(CreditMaster[] credits, bool isEndroll)
    {
        HasData = credits.Length > 0;
        foreach (var credit in credits)
        {
            _last = _pool!.Get();
            _last.UpdateData(credit, isEndroll);
        }
    }
}

public sealed class CreditListItemView : Component
{
    readonly RichLabel _titleText = null!;
    readonly RichLabel _messageText = null!;

    public void UpdateData(CreditMaster credit, bool isEndroll) => (_titleText.Text, _messageText.Text) = (credit.Title, credit.GetMessage(isEndroll));
}
