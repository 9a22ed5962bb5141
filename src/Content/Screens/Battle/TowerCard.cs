using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// What the selected tower can do, or the one that the player thinks of buying: its price and how it differs from what stands
/// there. It also says why a menu refuses something.
/// </summary>
internal sealed class TowerCard : TowerInfoBox
{
    private const float Width = 372;
    private const float Padding = 14;
    private const float RowPitch = 36;
    private const float FirstRow = 74;
    private const float FooterTop = FirstRow + RowPitch * 3 + 4;
    private const float FooterHeight = 46;
    private const float Height = FooterTop + FooterHeight + Padding;
    private const float HeightWithoutFooter = FooterTop - 4 + Padding / 2;
    private const float FadeTime = 0.12f;
    private const float ReasonTime = 2.5f;

    /// <summary>Below the keys at the upper right.</summary>
    private const float UpperPlace = Style.ScreenMargin + 96;

    private SceneObject plate = null!;
    private SceneObject footerGlass = null!;
    private CanvasGroup group = null!;
    private TextLabel title = null!;
    private TextLabel level = null!;
    private TextLabel description = null!;
    private SceneObject values = null!;
    private TextLabel damage = null!;
    private TextLabel rate = null!;
    private TextLabel range = null!;
    private TextLabel footer = null!;
    private TextLabel price = null!;
    private Tween fading;
    private string footerText = "";
    private float reasonTimeLeft;

    public static TowerCard build(SceneObject parent)
    {
        const float inner = Width - Padding * 2;
        var holder = parent.addBox("Tower card", 0, 0, 0, 0);
        holder.getComponent<RectTransform>()!.stretch();
        return holder.add<TowerCard>(card =>
        {
            var plate = card.plate = holder.addPlate(0, 0, Width, Height, cut: 18).at(Place.LowerRight, Style.ScreenMargin, Style.ScreenMargin)
                .SceneObject;
            card.group = plate.add<CanvasGroup>();
            card.title = plate.addText("", Lettering.Name, Padding + 4, 14, inner, 30);
            card.level = plate.addText("", Lettering.Label, Padding + 4, 46, inner, 20, Palette.Grey);
            card.description = plate.addParagraph("", Padding + 4, FirstRow, inner - 8);
            var values = card.values = plate.addBox("Values", Padding, FirstRow, inner, RowPitch * 3);
            card.damage = values.addStat(Icons.Damage, "DAMAGE", "", 0, 0, inner);
            card.rate = values.addStat(Icons.FireRate, "SHOTS PER SECOND", "", 0, RowPitch, inner);
            card.range = values.addStat(Icons.Range, "RANGE", "", 0, RowPitch * 2, inner);
            var glass = card.footerGlass = plate.addGlass(Padding, FooterTop, inner, FooterHeight).SceneObject;
            card.footer = glass.addText("", Lettering.Button, 14, 0, inner, FooterHeight);
            card.price = glass.addText("", Lettering.LargeNumber, 0, 0, inner - 14, FooterHeight, Palette.Amber, TextAlign.Right);
            plate.Active = false;
        });
    }

    public override void display(TowerInfo towerInfo, Unit? unit, TowerUnit? referenceTower)
    {
        title.Text = towerInfo.TitleName;
        level.Text = towerInfo.Level.ToUpperInvariant();
        var tower = unit as TowerUnit;
        // Buildings without a gun have only their words.
        values.Active = tower is not null;
        description.Text = tower is null ? towerInfo.DetailedInfo : "";
        damage.Text = describe(tower?.DamageMinMax.Max, referenceTower?.DamageMinMax.Max);
        rate.Text = describe(tower?.RateOfFire, referenceTower?.RateOfFire);
        range.Text = describe(tower?.MaxRange, referenceTower?.MaxRange);
        var isStanding = tower is { OwningTowerPlatform: not null };
        footerText = (isStanding, towerInfo.Cost, referenceTower) switch
        {
            (true, 0, _) => "",
            (true, _, _) => "PRESS AGAIN TO SELL",
            (_, _, null) => "PRESS AGAIN TO BUILD",
            _ => "PRESS AGAIN TO UPGRADE",
        };
        price.Text = footerText == "" ? "" : $"<sprite=credits> {(isStanding ? "+" : "")}{towerInfo.Cost}";
        showFooter();

        if (!plate.Active) group.Alpha = 0;
        plate.Active = true;
        fadeTo(1);
    }

    public override void hide(bool hideInstantly)
    {
        if (!plate.Active) return;
        fadeTo(0).onComplete(() => plate.Active = false);
        if (hideInstantly) fading.complete();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        InGameUIManager.OnMenuActionRefusedCallback.add(explain);
    }

    protected override void onFrame()
    {
        if (reasonTimeLeft > 0 && (reasonTimeLeft -= Time.RealDeltaTime) <= 0) showFooter();
    }

    /// <summary>Makes room for a menu in its corner.</summary>
    protected override void onAfterFrame()
    {
        if (!plate.Active || (findMenu(InGameUIManager.TowerBuildMenu) ?? findMenu(InGameUIManager.TowerUpgradeMenu)
            ?? findMenu(InGameUIManager.CommandCentreUpgradeMenu)) is not { } menu) return;
        var place = CameraManager.MainCamera.worldToViewport(menu.Position);
        if (place is { X: > 0.6f, Y: < 0.45f }) plate.at(Place.UpperRight, Style.ScreenMargin, UpperPlace);
        else plate.at(Place.LowerRight, Style.ScreenMargin, Style.ScreenMargin);
    }

    private static UnitMenu? findMenu(UnitMenu? menu) => menu is { IsActive: true } ? menu : null;

    /// <summary>The old value as well, where it changes.</summary>
    private static string describe(float? value, float? old)
    {
        if (value is null) return "–";
        return old is null || old == value ? $"{value:0.#}" : $"{old:0.#}  <color=cyan><sprite=upgrade> {value:0.#}</color>";
    }

    private Tween fadeTo(float alpha)
    {
        fading.kill();
        return fading = group.fadeTo(alpha, FadeTime).inRealTime();
    }

    private void explain(RefusalReason reason)
    {
        footer.Text = reason switch
        {
            RefusalReason.NotEnoughCredits => "NOT ENOUGH CREDITS",
            RefusalReason.NotCharged => "STILL CHARGING",
            _ => "NOT POSSIBLE RIGHT NOW",
        };
        footer.Colour = price.Colour = Palette.Red;
        reasonTimeLeft = ReasonTime;
        resize(hasFooter: true);
    }

    private void showFooter()
    {
        reasonTimeLeft = 0;
        (footer.Text, footer.Colour, price.Colour) = (footerText, Palette.CyanLight, Palette.Amber);
        resize(hasFooter: footerText != "");
    }

    private void resize(bool hasFooter)
    {
        footerGlass.Active = hasFooter;
        plate.getComponent<RectTransform>()!.Height = hasFooter ? Height : HeightWithoutFooter;
    }
}
