/*
 * Has the server equip the chosen fighters by the player's toggles, then tells whether anything
 * changed. Initialize stores the fighters and fits the texts to whether this is a special score
 * attack; the decide button asks for confirmation, and Recommend runs on consent, reading the
 * toggles at that moment. It compares who wears what before and after the call to choose the
 * message.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;

namespace Scenes.Shared.UnitList;

/// <summary>Asks how the server should hand out weapons, and has it done.</summary>
public sealed class RecommendWeaponDialog : DialogBase
{
    /// <param name="unitIds">Who gets some; 0 for nobody.</param>
    public void Initialize(List<int> unitIds, Action? callback, bool isSpScoreAttack)
    {
        // FindAll makes a new list, so the caller's own keeps its zeros.
        this.unitIds = unitIds.FindAll(static id => id != 0);
        this.callback = callback;
        this.isSpScoreAttack = isSpScoreAttack;
        _normalDescription.Active = !isSpScoreAttack;
        _spScoreAttackDescription.Active = isSpScoreAttack;
        _keepEquiped.Word!.Text = isSpScoreAttack
            ? "編成中の闘士が装備中のレンタル装備以外は維持する"
            : "編成中の闘士が装備中の装備品は維持する";
    }

    public void OnClickDecideButton() =>
        DialogManager.Open(YesNoDialog.Build("確認", "自動装備しますか？", Recommend, null, "決定", "戻る"));

    public void OnClickBackButton() => Close();

    [Bound]
    private Toggle _recommendRequiredWeapon = null!,
        _recommendMysetWeapon = null!,
        _keepEquiped = null!,
        _containOtherEquiped = null!;

    [Bound]
    private Node _normalDescription = null!,
        _spScoreAttackDescription = null!;

    private static readonly SEData equipSE = new();

    private List<int> unitIds = [];
    private Action? callback;
    private bool isSpScoreAttack;

    /// <summary>Who wears what.</summary>
    private static List<(int Weapon, int Unit, int Position)> Worn =>
        App.core.playerVO.weapons.ConvertAll(static weapon => (weapon.id, weapon.unit_id, weapon.position));

    private void Recommend()
    {
        // Has to be taken before the call. Worn copies values into a new list, so a later move
        // shows: weapon 7 going from place 1 to 2 on fighter 3 turns (7, 3, 1) into (7, 3, 2).
        var before = Worn;
        App.proxy.weaponProxy.Recommend(
            unitIds,
            _recommendRequiredWeapon.IsOn,
            _recommendMysetWeapon.IsOn,
            _keepEquiped.IsOn,
            _containOtherEquiped.IsOn,
            isSpScoreAttack,
            () =>
            {
                if (Worn.SequenceEqual(before))
                    ShortMessage.Show("装備は、そのままです。");
                else
                {
                    ShortMessage.Show("装備を変更しました。");
                    SoundManager.Instance.PlaySE(equipSE);
                }
                // Called even when nothing changed, and whether or not the dialog is still there.
                callback?.Invoke();
                if (this != null)
                    Close();
            }
        );
    }
}
