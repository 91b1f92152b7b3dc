/*
 * Computes a changed flag value, which the caller must store.
 */
namespace Model.Unit;

public static class UserUnitCharacterFlagHelper
{
    public static UserUnitCharacterFlag SetFlag(this UserUnitCharacterFlag flags, UserUnitCharacterFlag target, bool value) =>
        value ? flags | target : flags & ~target;

    /// <summary>
    /// A target of several bits counts as set only when all are: 01 toggled with 11 gives 11, not
    /// 10.
    /// </summary>
    public static UserUnitCharacterFlag ToggleFlag(this UserUnitCharacterFlag flags, UserUnitCharacterFlag target) =>
        flags.SetFlag(target, !flags.HasFlag(target));
}
