using Orvane.Core;
using Orvane.Sound;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.SkillBookList;

namespace Scenes.Unit.List.LearnedSkill;

/// <summary>Single books, each of which can be chosen. What is read goes up in sparks.</summary>
public abstract class SkillBooks : SkillBookGroup<ChosenSkillBook>
{
    public override void UpdateScrollView(List<ChosenSkillBook> listItemDatas, bool fixPos) =>
        _scrollView.Initialize(listItemDatas, fixPos);

    public virtual void Hide() => Node.Active = false;

    protected static readonly SEData _powerUpSE = new("levelup", null);

    protected SkillBookScrollView View => _scrollView;

    /// <summary>The player's books of that kind, one by one: a stack of three lies there three times.</summary>
    protected static List<ItemVO> Single(Func<ActiveAbilityMasterVO, bool> fits) =>
        [
            .. App
                .core.items.Where(item => item.master?.activeAbilityMaster is { } skill && fits(skill))
                .SelectMany(static stack => Enumerable.Range(0, stack.num).Select(_ => new ItemVO(stack.item_code, 1))),
        ];

    /// <summary>Lets the chosen books vanish, and ends then. Nothing can be tapped meanwhile.</summary>
    protected void Vanish(float seconds, Action ended)
    {
        SoundManager.Instance.PlaySE(_powerUpSE);
        if (!Node.ActiveInTree)
        {
            ended();
            return;
        }
        CanvasModal.Instance.Show(this);
        isVanishing = true;
        foreach (var cell in _scrollView.Cells.OfType<SkillBookCell>())
            if (cell.data is { IsChosen: true })
                cell.ShowEffect();
        StartRoutine(End());

        IEnumerator<Wait> End()
        {
            yield return Wait.Seconds(seconds);
            Release();
            ended();
        }
    }

    protected override void OnDisabled() => Release();

    [Bound]
    private SkillBookScrollView _scrollView = null!;

    private bool isVanishing;

    private void Release()
    {
        if (!isVanishing)
            return;
        isVanishing = false;
        CanvasModal.Instance.Hide();
    }
}

/// <summary>A book on the shelf.</summary>
public sealed class ChosenSkillBook : SkillBookListItemData
{
    public Action<ItemVO> onClick = null!;

    /// <summary>The book's place among the chosen ones, from 1; 0 when it is not chosen.</summary>
    public int index;

    /// <summary>Whether the book teaches nothing to this fighter.</summary>
    public bool isOfNoUse;

    public bool IsChosen => index > 0;
}

/// <summary>The shelf.</summary>
public sealed class SkillBookScrollView : TableViewController<ChosenSkillBook>;

/// <summary>A book with its title. One that is of no use is dull; where several are chosen each has its number.</summary>
public sealed class SkillBookCell : SkillBookListItem<ChosenSkillBook>
{
    public override void UpdateContent(ChosenSkillBook itemData)
    {
        base.UpdateContent(itemData);
        _selectedCursor.Active = itemData.IsChosen;
        _indexBadgeText.Write(itemData.index);
        if (_indexBadgeText != null)
            _indexBadgeText.Node.Parent!.Active = itemData.IsChosen;
        _icon.Colour = itemData.isOfNoUse ? WeaponInfoModule.Faded : Colour.White;
        _anim.Play("Default");
    }

    public void ShowEffect() => _anim.Play("enhance_vanish");

    public void OnClick() => data?.onClick(data.itemVO);

    [Bound]
    private Node _selectedCursor = null!;

    [Bound(Optional = true)]
    private Label? _indexBadgeText;

    [Bound]
    private Image _icon = null!;

    [Bound]
    private Animator _anim = null!;
}
