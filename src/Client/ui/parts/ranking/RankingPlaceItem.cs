using Orvane.Core;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>A place of a ranking, whatever is ranked: each list derives a row for its own, and says what else there is to tell.</summary>
/// <param name="place">None where somebody has no place yet.</param>
public class RankingPlaceData(RankingVO? place)
{
    public readonly RankingVO? rankingVO = place;

    /// <summary>How far he has come.</summary>
    public virtual string Value =>
        rankingVO is null ? ""
        : long.TryParse(rankingVO.score, out long points) ? $"{points:#,0}"
        : rankingVO.score;

    /// <summary>What the value counts.</summary>
    public virtual string Subject => "";

    /// <summary>Under the name.</summary>
    public virtual string Note => "";

    /// <summary>The picture of the alliance for which he fights.</summary>
    public virtual string CrestPath => "";

    public virtual Picture? Crown => rankingVO is { IsPutCrown: true } ? rankingVO.GetCrownSprite() : null;

    public virtual bool IsOwn => rankingVO is not null && rankingVO.ranker_id == App.core.playerVO.id;
}

/// <summary>One row of such a list; <c>parts/ranking/RankingPlace</c> is how it looks.</summary>
public abstract class RankingPlaceItem<T> : TableViewCell<T>
    where T : RankingPlaceData
{
    public override void UpdateContent(T itemData)
    {
        var place = itemData.rankingVO;
        _container.Active = place is not null;
        _noRecordsGO.Active = place is null;
        _ownGO.Active = itemData.IsOwn;
        if (place is null)
            return;
        _rankImage.Picture = place.GetRankingBaseIcon();
        // The medals of the first three bear their number.
        _rankText.Text = place.rank > medals ? $"{place.rank}" : "";
        // Of some the server tells no more than what they have done.
        bool isKnown = !string.IsNullOrEmpty(place.ranker_appearance_code);
        _profileFaceIconCreator.Node.Active = isKnown;
        if (isKnown)
        {
            _profileFaceIconCreator.Create(place, showRank: true);
            _profileFaceIconCreator.faceIcon!.UpdateRank(place.ranker_rank, exp: -1);
        }
        _nameText.Text = place.ranker_name;
        _valueText.Text = itemData.Value;
        Write(_noteText, itemData.Note);
        Write(_subjectText, itemData.Subject);
        Show(_crownObje, itemData.Crown);
        _clanIcon.Node.Active = itemData.CrestPath.Length > 0;
        if (itemData.CrestPath.Length > 0)
            _clanIcon.ShowWhenLoaded(itemData.CrestPath);
    }

    private const int medals = 3;

    [Bound]
    private Node _container = null!,
        _noRecordsGO = null!,
        _ownGO = null!;

    [Bound]
    private Image _rankImage = null!,
        _crownObje = null!,
        _clanIcon = null!;

    [Bound]
    private ProfileFaceIconCreator _profileFaceIconCreator = null!;

    [Bound]
    private Label _rankText = null!,
        _nameText = null!,
        _noteText = null!,
        _subjectText = null!;

    [Bound]
    protected Label _valueText = null!;

    /// <summary>Without a second line the first stands in the middle.</summary>
    private static void Write(Label place, string text)
    {
        place.Text = text;
        place.Node.Active = text.Length > 0;
    }

    private static void Show(Image place, Picture? picture)
    {
        place.Node.Active = picture is not null;
        if (picture is not null)
            place.Picture = picture;
    }
}

/// <summary>
/// The places of a ranking, with the player's own one above them, wherever it stands. <c>parts/ranking/RankingBoard</c> is its template.
/// </summary>
public abstract class RankingPlaceScrollView<T> : TableViewController<T>
    where T : RankingPlaceData
{
    /// <summary>Shows the places from the first one on.</summary>
    /// <param name="own">The player's own place, which stays in view; one without a record says that he has none.</param>
    public void Fill(IEnumerable<T> places, T? own = null)
    {
        Init([.. places], fixPos: true);
        if (_ownPlace == null)
            return;
        _ownPlace.Node.Active = own is not null;
        if (own is not null)
            _ownPlace.UpdateContent(own);
    }

    /// <param name="places">The rows.</param>
    /// <param name="fixPos">Go back to the first one.</param>
    public void Init(List<T> places, bool fixPos)
    {
        Initialize(places, fixPos);
        _emptyNote.Show(places.Count == 0);
    }

    /// <summary>Shows the player's own place second from the top, with who is ahead of him above.</summary>
    public void ShowOwn() => SetPlayerPosition(tableData.FindIndex(static place => place.IsOwn));

    /// <summary>Shows the list from the row before this one.</summary>
    public void SetPlayerPosition(int row) => setFirstVerticalPosition(Math.Max(0, (GetCellHeightAtIndex(0) + spacingHeight) * (row - 1)));

    /// <summary>Nor does anybody miss places where something else is shown instead.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        _emptyNote.Show(false);
    }

    [Bound(Optional = true)]
    private TableViewCell<T>? _ownPlace;

    /// <summary>Shown when there are no places.</summary>
    [Bound(Optional = true)]
    private Node? _emptyNote;
}
