namespace Orvane.VO;

public class NpcMasterVO
{
    public string code;
    public string name;
    public int kind;
    public string graphic;
    public string graphic_face;
    public string graphic_scene;
    public float offset_x;
    public float offset_y;
    public float offset_z;
    public float scale_x;
    public float scale_y;
}
