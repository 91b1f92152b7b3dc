/*
 * Holds the player's profile in a form that screens can watch. InternalUpdate copies a profile
 * from the server into it; outside code gets read-only views, and only this assembly can write.
 * Some values are reactive and announce themselves, while others are plain properties that must be
 * read when needed.
 */
using Kelm.UseCase.Utility;

namespace Kelm.UseCase.UserData;

/// <summary>The player's profile as the server last sent it.</summary>
public sealed class ReactiveUserDataModel : ReactiveDataModelBase<ReactiveUserDataModel>
{
    readonly ReactiveValue<string?> _userName = new();
    readonly ReactiveValue<Gender> _userGender = new();
    readonly ReactiveValue<long> _birthDate = new();
    readonly ReactiveValue<string?> _openMessage = new();
    readonly ReactiveValue<uint> _profileCardId = new();
    readonly ReactiveValue<uint> _profileCardImageMode = new();

    public ReadOnlyReactiveValue<string?> UserName => _userName;
    public ReadOnlyReactiveValue<Gender> UserGender => _userGender;
    public ReadOnlyReactiveValue<long> BirthDate => _birthDate;
    public ReadOnlyReactiveValue<string?> OpenMessage => _openMessage;
    public ReadOnlyReactiveValue<uint> ProfileCardId => _profileCardId;

    /// <summary>A <see cref="CardImageMode"/>.</summary>
    public ReadOnlyReactiveValue<uint> ProfileCardImageMode => _profileCardImageMode;

    /// <summary>
    /// These four have no stream to subscribe to, so a screen that shows one must read it again
    /// after an update.
    /// </summary>
    public long CreateUserAt { get; private set; }
    public uint TotalLoginDays { get; private set; }
    public uint TutorialProgress { get; private set; }
    public uint MyPageCardId { get; private set; }

    internal void InternalUpdate(Model.User.UserData? data)
    {
        // Without profile data the model keeps all its present values instead of being emptied.
        if (data == null) return;
        _userName.Set(data.UserName);
        _userGender.Set(data.UserGender);
        _birthDate.Set(data.BirthDate);
        CreateUserAt = data.CreateUserAt;
        TotalLoginDays = data.TotalLoginDays;
        TutorialProgress = data.TutorialProgress;
        _openMessage.Set(data.OpenMessage);
        MyPageCardId = data.MyPageCardId;
        _profileCardId.Set(data.ProfileCardId);
        _profileCardImageMode.Set(data.ProfileCardImageMode);
    }

    /// <summary>
    /// Moves the progress on without a whole profile. Just this model changes, and the next
    /// InternalUpdate with data overwrites the value.
    /// </summary>
    internal void InternalUpdateTutorialProgress(uint progress) => TutorialProgress = progress;
}
