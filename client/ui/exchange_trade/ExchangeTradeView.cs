/*
 * A component whose UpdateView accepts a view model and changes nothing.
 */
namespace Kelm.UIParts.ExchangeTradeInfo;

public sealed class ExchangeTradeView : Component
{
    public void UpdateView(ExchangeTradeViewModel viewModel) { }
}
