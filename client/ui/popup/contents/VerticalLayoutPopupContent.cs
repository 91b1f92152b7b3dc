using Kelm.Core.UI.Popup;
using Kelm.UIParts.Popup.LayoutElement;

namespace Kelm.UIParts.Popup;

/// <summary>A popup that is put together while it opens, from texts, buttons and the like. Its model is the function that does so.</summary>
public sealed class VerticalLayoutPopupContent
    : DefaultPopupContentBase<VerticalLayoutPopupContent, Func<VerticalLayoutPopupContent, Task>>, IBuildablePopupContent
{
    public override Task InitializeAsync(Func<VerticalLayoutPopupContent, Task> viewModel) => viewModel(this);

    public Task<T> AddComponentAsync<T>() where T : PopupElementBase => PopupFrame.CreateComponentAsync<T>(Transform);

    public async Task AddTextAsync<T>(string text) where T : TextElementBase => (await AddComponentAsync<T>()).SetText(text);

    /// <summary>The same in steps: make it, fill its content, show it.</summary>
    public sealed class Builder
    {
        readonly TaskCompletionSource _buildWait = new();
        readonly Task<int> _popupTask;

        Builder() => _popupTask = ShowAsync(content =>
        {
            Content = content;
            return _buildWait.Task;
        });

        public VerticalLayoutPopupContent Content { get; private set; } = null!;

        public static async Task<Builder> CreateAsync()
        {
            var builder = new Builder();
            await Wait.Until(() => builder.Content != null || builder._popupTask.IsCompleted);
            if (builder.Content == null) await builder._popupTask;
            return builder;
        }

        /// <summary>Answers the id with which it was closed.</summary>
        public Task<int> ShowPopupAsync()
        {
            _buildWait.TrySetResult();
            return _popupTask;
        }
    }
}
