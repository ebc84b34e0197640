using static Vortelin.Content.Kit;
using State = Vortelin.Game.EndlessModeLeagueUpPanelController.State;

namespace Vortelin.Content;

/// <summary>The two celebrations that can follow an endless battle: a higher place, and a higher league.</summary>
public sealed class LeagueAnnouncements : IContentModule
{
    private const float RowPitch = LeagueRows.Height + 14;
    private const float RowWidth = 680;
    private const int RivalRows = 4;

    private static readonly Template<EndlessModeRankUpController> RankUp = new("RankUp", BuildRankUp);
    private static readonly Template<EndlessModeLeagueUpPanelController> LeagueUp = new("LeagueUp", BuildLeagueUp);

    public void Register()
    {
        MenuContent.AddScreen(UIKeys.RankUp, RankUp);
        MenuContent.AddScreen(UIKeys.LeagueUp, LeagueUp);
    }

    private static EndlessModeRankUpController BuildRankUp(Node node)
    {
        EndlessModeRankUpRowController Row() => LeagueRows.Plain.Build().Across(Anchor.Top).Height(LeagueRows.Height);

        EndlessModeRankUpRowController[] rivals = [.. Enumerable.Range(0, RivalRows).Select(_ => Row())];
        var mine = Row();
        var table = Stack([.. rivals.Select(row => row.Node), mine]).Size(RowWidth, (RivalRows + 1) * RowPitch);
        var content = Stage(node, "Leaderboard/RankUp", out var next, table);

        var screen = node.Attach(
            new EndlessModeRankUpController
            {
                mainCanvas = node.Require<Canvas>(),
                contentPanel = content,
                rowPitch = RowPitch,
                myRow = mine,
                below4Rows = rivals,
            }
        );
        next.Clicked += screen.OnButtonNextClicked;
        return screen;
    }

    private static EndlessModeLeagueUpPanelController BuildLeagueUp(Node node)
    {
        var cells = LeagueRows.PrizeCells(CellSize);
        var (rays, badge) = (Rays(760), Icon(size: 340).On(Anchor.Center));
        var content = Stage(
            node,
            "Leaderboard/LeagueUp",
            out var next,
            Stack(rays, badge).Size(380, 380),
            Title().Tint(Palette.Gold).As(out var name),
            Body("Leaderboard/WeekPrizes"),
            Kit.Row(gap: 14, [.. cells.Select(cell => cell.Node)])
        );
        var animator = node.Attach(new Animator());
        var screen = node.Attach(
            new EndlessModeLeagueUpPanelController
            {
                mainCanvas = node.Require<Canvas>(),
                contentPanel = content,
                animator = animator,
                textLeagueRank = name,
                imageLeagueIcon = badge,
                listRewardPanelController = cells,
            }
        );

        animator
            .Add(new Clip("Ready", 0.1f).Scale(badge, (0, 0)).Scale(rays, (0, 0)))
            .Add(
                new Clip("Intro", 0.5f)
                    .Scale(badge, (0, 0), (0.5f, 1, Ease.OutBack))
                    .Event(0, () => Play("soundRewardAppear"))
                    .Event(0.5f, () => screen.state = State.Complete)
            )
            .Add(
                new Clip("Transform", 1.1f)
                    .Rotate(badge, (0, 0), (0.1f, 7), (0.2f, -7), (0.3f, 9), (0.4f, -9), (0.5f, 0))
                    .Scale(badge, (0, 1), (0.5f, 0.8f), (0.65f, 1.35f), (1.1f, 1, Ease.OutBack))
                    .Track(amount => badge.FlashAmount = amount, (0, 0), (0.6f, 1), (1, 0))
                    .Event(0, () => Play("soundGiftBoxCharge"))
                    .Event(0.6f, () => screen.state = State.Execute)
                    .Event(0.6f, () => Play("sfxStarSuccess"))
                    .Event(1.1f, () => screen.state = State.Complete)
            )
            .Add(
                new Clip("Congrat", 0.5f).Scale(rays, (0, 0), (0.5f, 1, Ease.OutCubic)).Event(0, () => Play("rankUp"))
            );
        next.Clicked += screen.OnButtonNextClicked;
        return screen;
    }

    private static void Play(string sound) => AudioManager.PlaySound(sound);

    private static Node Stage(Node node, string titleKey, out Button next, params Node[] middle)
    {
        var content = Column(
            gap: 28,
            [Title(titleKey), .. middle, Button(Tone.Main, "Leaderboard/Continue").As(out next)]
        );
        Canvas(node).With(Dimmer(0.88f), content);
        return content;
    }
}
