namespace Orvane.VO;

public class GardenObjectVO
{
    public int id;
    public string garden_object_code;
    public string last_produced_at;
    public bool inversed;
    public int position_x;
    public int position_y;
    public int position_z;
    public int index;
}
