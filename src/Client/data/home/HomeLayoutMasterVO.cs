namespace Orvane.VO;

public class HomeLayoutMasterVO : TerminableVO
{
    public string code;
    public List<HomeLayoutGraphicMasterVO> home_layout_graphic_masters;
}
