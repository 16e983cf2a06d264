/*
 * Answers the wish to station fighters with a notice instead of a list. Initialize keeps only the
 * close callback, and Show runs it right after the notice, so a caller gets control back at once
 * and isShowWindow stays false throughout.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Garden.UnitList;

/// <summary>Asks fighters into the room.</summary>
public sealed class GardenUnitListWindow : Component
{
    public bool isShowWindow => false;

    public void Initialize(
        List<UnitVO> unitVOs,
        GardenVO gardenVO,
        List<UnitVO>? trainingCampPartyUnits,
        Action? beforeClose,
        Action<UnitVO, GardenVO?>? addUnitCallBack,
        Action<UnitVO>? putAwayCallBack,
        Action<UnitVO>? setUnitCallBack,
        bool isTrainingCamp
    ) => _beforeClose = beforeClose;

    public void UpdateFilterAndSort() { }

    public void Show()
    {
        NotYet.Tell("闘士の配備");
        _beforeClose?.Invoke();
    }

    public void HideOneStep() { }

    private Action? _beforeClose;
}
