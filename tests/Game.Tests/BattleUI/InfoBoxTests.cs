/*
 * Checks the boxes that describe towers and enemies in a battle, and the wording for weapon
 * values. The constructor builds both boxes by hand under one canvas, hands them to the interface
 * manager and starts the level. Tests then ask the manager to show or hide a box, let time pass
 * for the sliding, and read its text, height and whether it is displayed. Height 0 means fully
 * shown, -100 fully lowered.
 */
using Redoubt.Engine;
using Redoubt.Tests.Waves;

namespace Redoubt.Tests.BattleUI;

public sealed class InfoBoxTests : WaveTest
{
    private static readonly EnemyInfo entry = new() { UniqueId = 1, TitleName = "Bug" };

    private readonly InGameUIManager manager;
    private readonly EnemyInfoBox enemyBox;
    private readonly TowerInfoBox towerBox;

    public InfoBoxTests()
    {
        manager = new SceneObject("Interface").add<InGameUIManager>();
        var canvas = new SceneObject("Canvas");
        canvas.add<Canvas>();
        manager.EnemyInfoBox = enemyBox = addBox<EnemyInfoBox>(canvas, box =>
            (box.healthPointsText, box.toughnessText, box.armourText, box.speedText) =
                (addText(box), addText(box), addText(box), addText(box)));
        manager.TowerInfoBox = towerBox = addBox<TowerInfoBox>(canvas, box =>
        {
            (box.weaponLevelText, box.rateOfFireText, box.damageText, box.rangeText) = (addText(box), addText(box), addText(box), addText(box));
            (box.costText, box.stepText, box.descriptionText, box.noveltyText) = (addText(box), addText(box), addText(box), addText(box));
            (box.weaponParent, box.costParent) = (box.SceneObject.addChild("Weapon"), box.SceneObject.addChild("Cost"));
        });
        startLevel();
    }

    [Fact]
    public void oneBoxMakesRoomForAnother()
    {
        var tower = new TowerInfo { UniqueId = 2, TitleName = "Tower" };
        manager.displayTowerInfoUpgradeBox(tower, null, null);
        Assert.Equal(-100, heightOf(towerBox));
        runSeconds(0.35f);
        Assert.Equal(0, heightOf(towerBox));
        // When the tower box is already up, another tower replaces its content at once, without a
        // slide.
        manager.displayTowerInfoUpgradeBox(new TowerInfo { UniqueId = 3, TitleName = "Other" }, null, null);
        Assert.Equal(("Other", 0), (towerBox.nameText.Text, heightOf(towerBox)));

        manager.showEnemyUnitInfoBox(entry, spawnEnemy());
        runSeconds(0.15f);
        Assert.InRange(heightOf(towerBox), -99, -1);
        // The tower box is still on its way down for the enemy's box, so this request has to wait.
        // The old name stays until the box has gone, and 0.2 seconds later it is back with the new
        // content.
        manager.displayTowerInfoUpgradeBox(tower, null, null);
        Assert.Equal("Other", towerBox.nameText.Text);
        runSeconds(0.2f);
        Assert.Equal((true, "Tower"), (towerBox.IsDisplayed, towerBox.nameText.Text));

        // Three contradicting requests arrive without a frame between them. The last one counts,
        // so the waiting display must be dropped and not bring the box back later.
        manager.hideTowerInfoBox(hideInstantly: false);
        manager.displayTowerInfoUpgradeBox(tower, null, null);
        manager.hideTowerInfoBox(hideInstantly: false);
        runSeconds(1);
        Assert.False(towerBox.SceneObject.Active);
    }

    [Fact]
    public void nobodyIsAskedToPressForWhatHeCannotPay()
    {
        var score = new SceneObject("Score").add<ScoreManager>();
        runFrames();
        score.Credits = 99;
        manager.displayTowerInfoUpgradeBox(new TowerInfo { UniqueId = 2, TitleName = "Command centre", Cost = 100 }, null, null);
        Assert.Equal("PRICE", towerBox.stepText.Text);
        score.Credits = 100;
        // The box is not asked for again; it notices by itself, within these frames, that 100
        // credits now cover the cost of 100.
        runFrames();
        Assert.Equal("PRESS AGAIN TO UPGRADE", towerBox.stepText.Text);
    }

    [Fact]
    public void anEnemysBoxFollowsItsHealthUntilItDies()
    {
        var (first, second) = (spawnEnemy(), spawnEnemy());
        manager.showEnemyUnitInfoBox(entry, first);
        // The box changes over to the second enemy, so harm to the first must no longer reach it:
        // the text stays at 10/10, and even the first one's death leaves the box open.
        manager.showEnemyUnitInfoBox(entry, second);
        hurt(first, 3);
        Assert.Equal(("10/10", ""), (enemyBox.healthPointsText.Text, enemyBox.toughnessText.Text));
        hurt(second, 4);
        Assert.Equal("6/10", enemyBox.healthPointsText.Text);
        hurt(first, 100);
        Assert.True(enemyBox.IsDisplayed);
        hurt(second, 100);
        // The box counts as not displayed from the moment of death, while its object gets half a
        // second to slide away before it must be inactive.
        Assert.False(enemyBox.IsDisplayed);
        runSeconds(0.5f);
        Assert.False(enemyBox.SceneObject.Active);
    }

    [Fact]
    public void weaponsAreDescribedInFewWords()
    {
        // A missing rate and a rate of 0 both read as a stream; above that, higher rates are
        // faster.
        Assert.Equal(["STREAM", "STREAM", "FAST", "MEDIUM", "SLOW"],
            new float?[] { null, 0, 1, 0.5f, 0.1f }.Select(TowerUnitInfoHelper.getTowerRateOfFireDescription));
        // The upper limit of the medium range belongs to it: 8 is still medium, 8.1 is long.
        Assert.Equal(["SHORT", "MEDIUM", "LONG"],
            new[] { 5.3f, 8, 8.1f }.Select(range => TowerUnitInfoHelper.getTowerRangeDescription(new(0, range))));
        // Precision falls as damage grows: 2.46 keeps one decimal as 2.5, 15.2 becomes 15, and 127
        // becomes 125. Continuous damage is given per second.
        Assert.Equal("2.5-4", TowerUnitInfoHelper.getDamageRangeDescription(DamageType.Discrete, new(2.46f, 4.04f)));
        Assert.Equal("15-18/s", TowerUnitInfoHelper.getDamageRangeDescription(DamageType.Continuous, new(15.2f, 17.8f)));
        Assert.Equal("100-125", TowerUnitInfoHelper.getDamageRangeDescription(DamageType.Discrete, new(102.5f, 127)));
    }

    private static float heightOf(Component box) => box.SceneObject.getComponent<RectTransform>()!.AnchoredPosition.Y;

    private static void hurt(EnemyUnit enemy, float damage) =>
        enemy.AttackableTarget!.applyDamage(damage, applyCreditsIfKilled: false, showHealthBar: false);

    /// <summary>
    /// The holder is inactive until a box is displayed, so the text and image references are in
    /// place before the component first runs. Name and image are set through type checks, because
    /// the constraint on T doesn't expose them; the caller's action adds what is particular to its
    /// box.
    /// </summary>
    private static T addBox<T>(SceneObject canvas, Action<T> build) where T : EnhancedBehaviour, new()
    {
        var holder = canvas.addChild(typeof(T).Name);
        holder.Active = false;
        holder.add<RectTransform>(area => area.pin(new(1, 0), default, new(100)));
        return holder.add<T>(box =>
        {
            if (box is EnemyInfoBox enemy) (enemy.nameText, enemy.image) = (addText(box), box.SceneObject.addChild("Image").add<Image>());
            if (box is TowerInfoBox tower) (tower.nameText, tower.image) = (addText(box), box.SceneObject.addChild("Image").add<Image>());
            build(box);
        });
    }

    private static TextLabel addText(Component box) => box.SceneObject.addChild("Text").add<TextLabel>();

    private EnemyUnit spawnEnemy() => Enemies.loadInstance(TestEnemy.Standard, default, isPrimaryInWave: true);
}
