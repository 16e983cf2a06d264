/*
 * Checks what a UnitIcon shows of a fighter: the face, the frame and diamonds, the line or
 * affection below, the cursor and the cost. The constructor logs in first, since the fighter comes
 * from the sample game, and creates one icon from its prefab. Several tests call Initialize
 * repeatedly on that icon, because it has to replace everything the fighter before left on it.
 * Faces load later, so AwaitAssets is needed before a new one can be judged.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Shared.Icon;
using TYPE = Scenes.Shared.UnitSortBalloon.TYPE;

namespace Client.Tests.ui.parts;

public class UnitIconTests : GameTest
{
    private readonly UnitIcon icon;
    private readonly UnitVO unit;

    public UnitIconTests()
    {
        SampleGame.LogIn();
        unit = App.core.unitVOs[1];
        icon = App.prefabs.unitIcon.Create<UnitIcon>();
    }

    [Fact]
    public void The_face_before_is_never_shown_while_the_next_one_loads()
    {
        icon.Initialize(unit, 0);
        AwaitAssets();
        icon.Initialize(App.core.unitVOs[2], 0);
        Assert.False(icon.unitIconRawImage!.Enabled);
        // The face of the fighter before is still loading when the next one is asked for; if it
        // arrives late, it must not take the place of the newer one.
        icon.Initialize(App.core.unitVOs[3], 0);
        AwaitAssets();
        Assert.Equal(App.core.unitVOs[3].face_icon_image_path, icon.unitIconRawImage.Picture!.Name);

        // What has been loaded before is there within the call.
        icon.Initialize(unit, 0);
        Assert.True(icon.unitIconRawImage.Enabled);
    }

    /// <summary>
    /// Resistances are tenths of a percent with the fraction dropped, so 155 gives 15%, and -5 is
    /// told as 0%. The 77 is what the call passes as hit points, not a value of the fighter.
    /// </summary>
    [Theory]
    [InlineData(TYPE.LEVEL, "Lv.13")]
    [InlineData(TYPE.HP, "77")]
    [InlineData(TYPE.POISON, "15%")]
    [InlineData(TYPE.STUN, "0%")]
    [InlineData(TYPE.SOUL, "1")]
    public void The_line_below_the_face_follows_the_sort_key(TYPE key, string text)
    {
        unit.statusVO.poison_resistance_ratio = 155;
        unit.statusVO.stun_resistance_ratio = -5;
        icon.Initialize(unit, (int)key, hp: 77);
        Assert.Equal(text, icon.statusText!.Text);
        Assert.True(icon.statusText.Node.Active);
    }

    [Fact]
    public void Affection_takes_the_place_of_the_line()
    {
        icon.Initialize(unit, (int)TYPE.LOVE);
        Assert.Equal((false, true), (icon.statusText!.Node.Active, icon.loveIcon!.Node.Active));
        // Going back to the level has to undo the swap, not merely fill in the text.
        icon.Initialize(unit, (int)TYPE.LEVEL);
        Assert.Equal((true, false), (icon.statusText.Node.Active, icon.loveIcon.Node.Active));
    }

    [Fact]
    public void The_frame_tells_the_fighters_own_rarity_and_the_diamonds_that_of_its_kind()
    {
        // The rarity is raised on this fighter alone, so the frame changes while the diamonds keep
        // to the master data.
        unit.rarity = 5;
        icon.Initialize(unit, 0);
        Assert.Same(App.uiAssets.rankRaibow, icon.rankFrameImage!.Picture);
        Assert.Same(App.uiAssets.srmRarityIcon, icon.rarityIcon!.Get<Image>()!.Picture);
    }

    [Fact]
    public void Whoever_is_rarer_than_the_last_frame_tells_has_the_first_one()
    {
        var face = PartSheet.Open(Stage).Add("parts/FaceIcon");
        var frame = face.Get<RarityFrame>()!;
        frame.Rarity = 0;
        var plain = face.Find("Frame")!.Get<Image>()!.Picture;
        // Beyond the last frame the choice falls back to the picture of rarity 0, and the diamonds
        // are switched off.
        frame.Rarity = 6;
        Assert.Same(plain, face.Find("Frame")!.Get<Image>()!.Picture);
        Assert.False(face.Find("Diamonds")!.Get<Image>()!.Enabled);
    }

    [Fact]
    public void A_place_for_nobody_can_still_be_chosen()
    {
        // There is no face to view, yet the cursor must be there for choosing, without a cost.
        icon.Initialize(new UnitMasterVO(), view: false, viewselect: true);
        Assert.Equal((true, false), (icon.cursorObject!.Active, icon.costObject!.Active));
    }

    [Fact]
    public void A_supporter_costs_a_share()
    {
        icon.Initialize(App.core.unitVOs[0], 0);
        icon.SetCostForSupportList(isEditBattleParty: false);
        // The same fighter counts 15 when a battle party is edited and 7 here, which is half of 15
        // with the fraction dropped.
        Assert.Equal(7, icon.costImageNum!.num);
        icon.SetCostForSupportList(isEditBattleParty: true);
        Assert.Equal(15, icon.costImageNum.num);
    }

    private void AwaitAssets() => PictureTaker.AwaitAssets(Stage);
}
