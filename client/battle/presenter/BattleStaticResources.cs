using Kelm.Core.AssetLoader;

namespace Kelm.Scene.Battle;

/// <summary>What many short-lived views of a battle need at once.</summary>
public sealed class BattleStaticResources
{
    BattleStaticResources() { }

    /// <summary>None before and after a battle.</summary>
    public static BattleStaticResources? Instance { get; private set; }

    Takes _lowDamage = null!, _highDamage = null!;

    public AudioClip? LowDamageSE => _lowDamage.Next();
    public AudioClip? HighDamageSE => _highDamage.Next();

    public static async Task InitializeAsync()
    {
        var made = new BattleStaticResources
        {
            _lowDamage = await Takes.LoadAsync("Battle/BattleSE/SE_battle_damage_01"),
            _highDamage = await Takes.LoadAsync("Battle/BattleSE/SE_battle_damage_02"),
        };
        Instance = made;
    }

    public static void Clear() => Instance = null;

    /// <summary>One sound, recorded three times: no two blows in a row are alike. Those of one moment are, for they are heard once.</summary>
    sealed class Takes(AudioClip?[] clips)
    {
        int _now = -1;
        double _until = double.NegativeInfinity;

        public static async Task<Takes> LoadAsync(string name) =>
            new([await Load(name), await Load(name + "_2"), await Load(name + "_3")]);

        public AudioClip? Next()
        {
            if (Time.Now > _until) (_now, _until) = ((_now + 1) % clips.Length, Time.Now + BattleSoundManager.SameAudioInterval);
            return clips[_now];
        }

        static Task<AudioClip?> Load(string name) => CommonAssetLoader.LoadAsync<AudioClip>(name);
    }
}
