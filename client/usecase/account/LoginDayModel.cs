using Kelm.Core.Utils;
using Kelm.UseCase.Utility;

namespace Kelm.UseCase.Login;

/// <summary>The day in Japan on which the player was last logged in. What the server counts by the day is known as of then.</summary>
public sealed class LoginDayModel : ReactiveDataModelBase<LoginDayModel>
{
    /// <summary>None before the login.</summary>
    public DateTime? Day { get; internal set; }

    /// <summary>Another day has come since, or the clock was set right.</summary>
    public bool IsOver => Day is { } day && day != TimeUtility.Now.Date;
}
