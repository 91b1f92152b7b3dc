namespace Kelm.Core.Utils;

/// <summary>Counts users; each gives back its handle when it is done.</summary>
public class UsingCounter
{
    public int Count { get; private set; }

    public Decrement Increment()
    {
        Count++;
        return new(this);
    }

    public sealed class Decrement(UsingCounter counter) : IDisposable
    {
        UsingCounter? _counter = counter;

        public void Dispose()
        {
            if (_counter == null) return;
            _counter.Count--;
            _counter = null;
        }
    }
}
