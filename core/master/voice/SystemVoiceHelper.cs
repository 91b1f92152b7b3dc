#nullable disable
using Kelm.Common.Sound;
using Kelm.Core.Sound;
using Kelm.Extensions;

/// <summary>Lets a King say something that suits the moment.</summary>
public static class SystemVoiceHelper
{
    static readonly Random s_order = new(1); // apart from all other chance: how many lines a King has doesn't decide a battle

    public readonly record struct Conditions(SystemVoiceCharaCondition CharaCondition, uint TimingCondition);

    public static AudioPlayback Play(SystemVoiceTiming timing, CardMaster card, Conditions conditions) =>
        Play(timing, card.King, card.CharaState, conditions);

    /// <summary>Any line of the foremost group that has one on this device.</summary>
    public static AudioPlayback Play(SystemVoiceTiming timing, KingMaster king, uint charaState, Conditions conditions)
    {
        foreach (var group in GetCharaMaster(king, charaState, conditions.CharaCondition) ?? [])
        {
            var lines = SystemVoiceMaster.Table.FindByTimingAndGroupId(timing, group.GroupId)
                .Where(line => line.ConditionValue == 0 || line.ConditionValue == conditions.TimingCondition);
            foreach (var line in lines.OrderBy(static _ => s_order.Next()))
                if (TryPlayVoice(GetVoicePath(group, line), out var playback))
                    return playback;
        }
        return default;
    }

    /// <summary>The King's voice groups that apply, the foremost first; null without a King.</summary>
    public static IEnumerable<SystemVoiceCharaMaster> GetCharaMaster(KingMaster king, uint charaState, SystemVoiceCharaCondition condition) =>
        king == null ? null : SystemVoiceCharaMaster.Table.FindByCharaId(king.Id, ascendant: false).Where(group =>
            (group.CharaState == 0 || group.CharaState == charaState)
            && (group.CharaCondition == SystemVoiceCharaCondition.None || group.CharaCondition == condition));

    public static string GetVoicePath(SystemVoiceCharaMaster group, SystemVoiceMaster line) =>
        $"{group.VoiceDirName}/{group.VoiceFileFormat.Replace("{VoiceId}", line.VoiceId)}";

    public static bool TryPlayVoice(string voicePath, out AudioPlayback playback)
    {
        var player = SoundManager.Instance?.VoicePlayer;
        var isThere = player != null && player.Loader.IsExist(voicePath);
        playback = isThere ? player.Play(voicePath, 1, loop: false, groupName: null, startTime: 0) : default;
        return isThere;
    }
}
