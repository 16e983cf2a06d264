namespace Art;

/// The enemies, one line each.
static class Enemies
{
    const string Paper = "#FCF4E0";
    const string Lead = "#96A3A9";
    const string Wood = "#A8733F";
    const string InkPurple = "#5B4A92";

    public static readonly Enemy[] All =
    {
        new("耳折れ犬", "小", "wind", "dog", Paper, "#3DA377", "round", "tongue"),
        new("寝落ちろうそく", "小", "fire", "candle", Paper, Brass, "sleepy", "flat", "flame"),
        new("延滞ガニ", "小", "water", "crab", Wood, "#C94F3A"),
        new("誤植アリ", "小", "earth", "ant", Lead, "#5F6C74", "slit", "fangs"),
        new("しおり蛇", "小", "curse", "snake", "#B0386A", Brass),
        new("積ん読カタツムリ", "小", "light", "snail", "#C9B45E", Wax, "sleepy", "flat"),
        new("墨つぼダコ", "中", "dark", "octopus", "#8DBDB8", InkPurple, "slit", "fangs", "", "quill"),
        new("赤ペンサギ", "中", "fire", "heron", Paper, Wax, "slit", "none", "quill"),
        new("切り抜き魔", "中", "curse", "scissors", "#A83C78", "#4A2E4E", "slit", "teeth"),
        new("中身のない表紙", "中", "dark", "jacket", "#6E4C96", Brass, "slit", "fangs"),
        new("貸出中の世界", "中", "water", "turtle", "#4C9CC0", "#7FA35A", "glasses", "flat"),
        new("静粛フクロウ", "中", "wind", "owl", "#8A6142", "#3D8A72", "slit", "none"),
        new("ひとくち椅子", "大", "curse", "chair", "#9C3350", Brass),
        new("脚立グモ", "大", "wind", "spider", "#3F8A6A", "#B07B45"),
        new("返さぬ書架", "大", "earth", "golem", "#8E5A38", Brass, "slit", "none", "plant"),
        new("閉館時計", "大", "light", "clock", "#7B4530", "#2F5F66", "slit", "flat"),
    };

    public static Enemy Named(string name) => All.First(x => x.Name == name);
}
