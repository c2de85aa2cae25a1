#include "Engine/Ui/Make.h"
#include "Sample/EnterWorld.h"
#include "Sample/Page.h"
#include "Screens/Bag/BagItemSellDescriptionWindow.h"
#include "Screens/Bag/ItemDescriptionWindow.h"
#include "Screens/Download/BulkDownloadController.h"
#include "Screens/Download/DownloadWindow.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Home/ItemMissingWindow.h"
#include "Screens/Mail/MailWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/AcquirableRewardWindow.h"
#include "Scripts/Common/Window/AskWindow.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/CheckboxWindow.h"
#include "Scripts/Common/Window/CongratulationRankWindow.h"
#include "Scripts/Common/Window/CostConfirmWindow.h"
#include "Scripts/Common/Window/GraphicSettingWindow.h"
#include "Scripts/Common/Window/InputNameWindow.h"
#include "Scripts/Common/Window/InteriorDescriptionWindow.h"
#include "Scripts/Common/Window/MusicDescriptionWindow.h"
#include "Scripts/Common/Window/MusicNewTitleListWindow.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/UnitsCanEquipWindow.h"

using namespace Engine;

static std::vector<GiftData> Gifts(int count) {
  static constexpr int ids[] = {1010001, 2050001, 2050002, 2050003, 2040001};
  auto& units = MasterData::Inst().MASTER_UNIT_LIST;
  std::vector<GiftData> all;
  for (int i = 0; i < count; ++i)
    if (i < 5)
      all.emplace_back(GiftData::GiftType::ITEM, ids[i], 300 * (i * i * i * 7 + 1));
    else
      all.emplace_back(GiftData::GiftType::UNIT, units[size_t(i) % units.size()].unit_id, 1, 1 + i % 7, 0);
  return all;
}
static Task<> ShowDownload() {
  if (auto window = co_await ShowWindow<DownloadWindow>.Opened("一括ダウンロード", "", {}, [] {}))
    window->SetDownloadInfo("ダウンロード中…40%\n(8/20)", .4f);
}

static Task<> ShowDialogs() {
  if (!Common::HasInstance()) co_await EnterSampleWorld();
  auto root = SceneObject::Create("Dialogs");
  root->Add<Element>();
  root->Add<Canvas>()->sortingOrder = 1000;  // above every screen
  root->Add<Image>()->look = BoxStyle::Flat({229, 224, 239});
  auto grid = Make::Line("Grid", root, Direction::GRID, 24, Sides::All(60));
  grid->cellSize = {420, 84};
  grid->Get<Element>()->Fill();
  auto add = [&](const char* name, std::function<void()> open) {
    auto button = Make::Button(name, grid->object(), name, Make::Face::WHITE);
    button->clicked.Add(button.get(), std::move(open));
  };
  add("確認", [] {
    AskYesNo({.Title = "確認",
              .Message =
                  "ジェム<color=#FF438C>300個</color>を使用して\nスタミナを回復します。\nよろしいですか？"});
  });
  add("選択", [] {
    ShowWindow<AskWindow>("移動先の選択", "どこへ移動しますか？",
                          {{"ショップ", {}, {}}, {"ガチャ", {}, {}}, {"レッスンルーム", {}, {}}}, true, true,
                          true);
  });
  add("メッセージ", [] { Tell("お知らせ", "メンテナンスは終了しました。\n引き続きお楽しみください。"); });
  add("短い通知", [] { Tell("ステージ1-5をクリアすると\n解放されます"); });
  add("今日は表示しない", [] {
    CheckboxWindow::Create(
        "sample", LayerName::MAIN,
        [](const CheckboxWindow::InitMember& w) {
          w.Title->text = "お知らせ";
          w.Message->text = "商店街フェスティバルを開催中です。\n限定の衣装も登場しました！";
        },
        [] {});
  });
  add("エラー", [] {
    ErrorWindow::OpenErrorWindow("通信エラー",
                                 "通信に失敗しました。\n電波のよい場所でもう一度お試しください。",
                                 ErrorWindow::TITLE_OR_RETRY, [](ErrorWindow::Result) {});
  });
  add("ヘルプ", [] { ShowWindow<InfoWindow>("GachaTop"); });
  add("消費", [] {
    ShowWindow<CostConfirmWindow>("コイン100枚を使って強化します。\nよろしいですか？", 2050001, 100, [] {});
  });
  add("消費（不足）", [] {
    ShowWindow<CostConfirmWindow>("コイン80000枚を使って強化します。\nよろしいですか？", 2050001, 80'000,
                                  [] {});
  });
  add("名前入力", [] {
    ShowWindow<InputNameWindow>("編成名の変更", "新しい編成名を入力してください。", "編成名", "チーム1", 10,
                                {});
  });
  add("アイテム", [] { ItemDescriptionWindow::Create(2050001); });
  add("選択ボックス", [] { ItemDescriptionWindow::Create(4120001); });
  add("ランダムボックス", [] { ItemDescriptionWindow::Create(5240001); });
  add("売れるアイテム", [] { ShowWindow<BagItemSellDescriptionWindow>(2050002, 12); });
  add("ダウンロード", [] { ShowDownload().Forget(); });
  add("一括ダウンロード", BulkDownloadController::Show);
  add("画質", [] { ShowWindow<GraphicSettingWindow>(Ptr<Button>()); });
  add("メール", [] { ShowWindow<MailWindow>(); });
  add("報酬（小）", [] { ShowRewards({.added = Gifts(5)}, {.ShowEffect = true}); });
  add("報酬（大）", [] { ShowRewards({.added = Gifts(18)}, {.ShowEffect = true}); });
  add("メールへ送付", [] { ShowRewards({.sent = Gifts(3)}); });
  add("獲得できる報酬", [] { AcquirableRewardWindowSwitcher::Create(Gifts(8), "獲得できる報酬", false); });
  add("受取済の報酬", [] { AcquirableRewardWindowSwitcher::Create(Gifts(40), "受取済", true); });
  add("アイテム不足", [] { ShowWindow<ItemMissingWindow>({2050001, 2050002, 2050003}, {}); });
  add("新しい楽曲", [] {
    ShowWindow<MusicNewTitleListWindow>(
        {{"きらめきステージ", ""}, {"星空のメロディ", "～アコースティック～"}});
  });
  add("楽曲の説明", [] { ShowWindow<MusicDescriptionWindow>(1); });
  add("インテリア",
      [] { ShowWindow<InteriorDescriptionWindow>(MasterData::Inst().MASTER_HOTEL_INTERIOR[0].interior_id); });
  add("装着できるアイドル", [] {
    auto& owned = UserData::Inst().USER_UNIT_LIST;
    ShowWindow<UnitsCanEquipWindow>({owned.begin(), owned.end()});
  });
  add("120位", [] { ShowWindow<CongratulationRankWindow>(120, "sample#rank"); });
  add("入賞", [] { ShowWindow<CongratulationRankWindow>(2, "sample#rank"); });
  add("準備中", [] { ShowWindowNamed("GuildFundUpdateConfirmWindow"); });
}
// Every standard dialog opens from here, over the real hub and the sample server.
REGISTER Page("dialogs", [] { ShowDialogs().Forget(); });
