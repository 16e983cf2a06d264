public class BuffMasterVO
{
    public string code;
    public string name;
    public int kind;
    public bool buff;
    public string description;
    public string image_name;
    public int stack_limit;
}
