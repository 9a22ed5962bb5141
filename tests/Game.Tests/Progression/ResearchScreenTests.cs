/*
 * Buys research through the screen of the main menu and checks its buttons and texts, the points
 * and the ownership. The constructor loads the menu, opens the screen by its button and waits
 * until the change is over. The tests set techPoints.Points, choose an option with select and
 * press the buy button, then compare what the screen shows with what the managers hold.
 */
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests.Progression;

public sealed class ResearchScreenTests : EngineTest
{
    private readonly ResearchTreeUIManager screen;
    private readonly TechPointsManager techPoints;
    private readonly PurchasedUpgradeManager research;

    public ResearchScreenTests()
    {
        GameContent.define();
        Scenes.load(SceneLoader.MAIN_MENU_SCENE);
        runFrames(2);
        Scenes.findFirst<ResearchTreeMainMenuButton>(includeInactive: false)!.Button.click();
        runFrames(70);
        screen = ResearchTreeUIManager.Instance;
        techPoints = TechPointsManager.Instance;
        research = PurchasedUpgradeManager.Instance;
    }

    private bool CanBuy => screen.buyButton.IsInteractable;

    [Fact]
    public void theFirstPointsBuyTheAirstrikeAndItsSubjectOpens()
    {
        var discovery = DiscoveryManager.Instance;
        // Either of the two classes is enough: buying the bomber's unlock alone sets the callback
        // off.
        screen.registerOneTimeOnAbilityClassUnlockCallback(() => Events.Add("unlocked"), AbilityClass.Bomber, AbilityClass.AirDrone);
        Assert.Equal(("", false), (screen.upgradeName.Text, CanBuy));
        select("Airstrike");
        // The Airstrike costs 5. The buy button follows the points at once, without a frame in
        // between.
        techPoints.Points = 4;
        Assert.False(CanBuy);
        techPoints.Points = 5;
        Assert.True(CanBuy);
        Assert.True(screen.upgradeSubjectButtons[^1].IsLocked);

        buy();
        Assert.Equal((0, true, false, "Owned"), (techPoints.Points, research.isOwned(420), CanBuy, screen.ownedText.Text));
        Assert.False(screen.upgradeSubjectButtons[^1].IsLocked);
        Assert.Equal((true, "unlocked"), (discovery.isTutorialEntryDiscovered(TacticalDatabase.Airstrike.UniqueId), takeEvents()));

        // Nothing is sold twice, however rich the player becomes.
        techPoints.Points = 50;
        // Both ways are barred, the button and the direct call.
        Assert.False(CanBuy || screen.purchaseCurrentlySelectedUpgrade());
        research.sellAllPurchases();
        // Selling returns the price, 50 + 5 = 55. The option is still selected, so it can be
        // bought again straight away.
        Assert.Equal((55, true, ""), (techPoints.Points, CanBuy, screen.ownedText.Text));
        Assert.True(screen.upgradeSubjectButtons[^1].IsLocked);
        Assert.Empty(Logged);
    }

    [Fact]
    public void whatIsLockedSaysWhyAndIsNotSold()
    {
        // Points alone don't open the upgrade: the experience level is too low, and the direct
        // call refuses it as well.
        techPoints.Points = 50;
        select("Machine Gun");
        Assert.Equal(("Experience Level Required: 2", false), (screen.lockedText.Text, CanBuy));
        Assert.False(screen.purchaseCurrentlySelectedUpgrade());

        var bomber = screen.upgradeSubjectButtons[^1];
        // A locked subject takes the click but doesn't open; its text names the upgrade that it
        // needs.
        bomber.Button.click();
        Assert.Equal((false, "Upgrade Required: Airstrike"), (bomber.IsActive, bomber.lockedText.Text));
        // Changing the subject clears the selection, so there is no name to show and nothing to
        // buy.
        screen.upgradeSubjectButtons[1].Button.click();
        Assert.Equal((4, "", false), (screen.researchTreeUpgradeOptionButtons.Count(option => option.SceneObject.Active),
            screen.upgradeName.Text, CanBuy));
    }

    [Fact]
    public void aLessonLeavesOnlyTheAirstrike()
    {
        // Subject 1 is opened beforehand, so the Airstrike has to be on offer afterwards whatever
        // was shown before.
        screen.upgradeSubjectButtons[1].Button.click();
        screen.disableAllUpgradeExceptCommandCentreBomberUnlock();
        Assert.DoesNotContain(screen.upgradeSubjectButtons, subject => subject.Button.IsInteractable);
        Assert.Equal("Airstrike", screen.researchTreeUpgradeOptionButtons.Single(option => option.Button.IsInteractable)
            .CurrentPurchasableUpgrade!.UpgradeDescShort);
    }

    /// <summary>
    /// Option buttons without an upgrade hold null and are passed over. Single throws unless
    /// exactly one option has the name.
    /// </summary>
    private void select(string name) => screen.researchTreeUpgradeOptionButtons
        .Single(option => option.CurrentPurchasableUpgrade?.UpgradeDescShort == name).Button.click();

    private void buy() => screen.buyButton.getComponent<Button>()!.click();
}
