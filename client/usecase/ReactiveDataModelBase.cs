using Kelm.Core.Utils;

namespace Kelm.UseCase.Utility;

/// <summary>The player's state as screens watch it: one model for the whole game, new after each return to the title.</summary>
public abstract class ReactiveDataModelBase<T> : SingletonModelBase<T> where T : class, new()
{
    public static T Instance => GetInstance();
}
