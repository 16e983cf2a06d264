/*
 * Deletes locally stored data through SettingsStore: either the one battle save key immediately,
 * or everything in the store after a confirmation dialog.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.LocalDebug;

/// <summary>Deletes what this device has stored.</summary>
public sealed class SaveClear : Component
{
    public void ClearSave()
    {
        SettingsStore.Delete(battleSave);
        Tell();
    }

    public void ClearAllSaveData() =>
        DialogManager.Open(
            YesNoDialog.Build(
                "！！！　注意　！！！",
                "ローカルに保存してあるAssetBundle以外の全てのデータを削除します。\n・各種音量設定\n・遠征途中のセーブデータ\n・スキルのセット場所\n\n\n本当によろしいですか？",
                static () =>
                {
                    // Runs only if the dialog invokes this callback; ClearAllSaveData itself
                    // deletes nothing.
                    SettingsStore.DeleteAll();
                    Tell();
                },
                null,
                "決定",
                "戻る"
            )
        );

    /// <summary>
    /// Must equal the key the save is written under, or ClearSave misses it yet still logs success.
    /// </summary>
    private const string battleSave = "Orvane.Battle.Solo.SaveData";

    private static void Tell() => Log.Info("Save Cleared");
}
