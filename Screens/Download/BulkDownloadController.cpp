#include "Screens/Download/BulkDownloadController.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Download/DownloadWindow.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

static constexpr const char* TITLE = "一括ダウンロード";

// ---------------------------------------------------------------- what has been fetched
std::vector<int> BulkDownloadController::SaveUnitIDList() {
  std::vector<int> ids;
  for (auto& piece : Split(Prefs::Load<std::string>(PREFS_KEY_DOWNLOADED_UNIT_LIST), ","))
    if (int id = ToInt(piece)) ids.push_back(id);
  std::ranges::sort(ids);
  return ids;
}
void BulkDownloadController::SetSaveUnitIDList(std::vector<int> unitIDs) {
  std::ranges::sort(unitIDs);
  Prefs::Save(PREFS_KEY_DOWNLOADED_UNIT_LIST, Join(",", unitIDs));
}
void BulkDownloadController::ClearSaveUnitIDList() { Prefs::DeleteKey(PREFS_KEY_DOWNLOADED_UNIT_LIST); }

// ---------------------------------------------------------------- the flow
static Task<> Notice(std::string title, std::string message, Token token) {
  co_await AskYesNo({.Title = title, .Message = message, .UseResultNoButton = false}).With(token);
}
void BulkDownloadController::Show() { ShowProc(Common::Inst()->token()).Forget(); }
Task<> BulkDownloadController::ShowProc(Token token) {
  auto now = ServerTimeKeeper::Inst().Now();
  auto saved = SaveUnitIDList();
  std::vector<int> pending;
  for (auto& unit : MasterData::Inst().MASTER_UNIT_LIST)
    if (unit.open <= now && !std::ranges::binary_search(saved, unit.unit_id)) pending.push_back(unit.unit_id);
  if (pending.empty()) {
    co_await Notice(TITLE, "未ダウンロードのキャラクターデータはありません", token);
    co_return;
  }
  const bool isYes =
      co_await AskYesNo(
          {.Title = "一括ダウンロードの確認",
           .Message = "未ダウンロードのキャラクターデータを\n一括ダウンロードします。\nよろしいですか？\n\n"
                      "※Wi-Fi環境でのダウンロードを推奨します。",
           .YesButtonText = "はい",
           .NoButtonText = "いいえ",
           .UseCloseButton = false})
          .With(token);
  if (isYes) co_await DoProc(std::move(pending), token);
}

// Everything that belongs to one idol. Only what the content server really has can be fetched.
static std::vector<std::string> AddressesOf(int unitId) {
  std::vector<std::string> all = {
      Format(UnitIllustLoader::ILLUST_PATH, unitId), Format(UnitIllustLoader::ICON_PATH, unitId),
      UnitPuppetLoader::AssetPath(unitId),           UnitSkeletonSnapLoader::AssetPath(unitId),
      SDSkeletonLoader::AssetPath(unitId),           UnitOverlayCutInLoader::GetAddress(unitId)};
  for (int skill = 1; skill <= 4; ++skill)
    all.push_back(Format(SkillIconLoader::UnitSkillAddressFormat, unitId, skill));
  std::erase_if(all, [](auto& address) { return !ContentCatalog::Exists(address); });
  return all;
}
Task<> BulkDownloadController::DoProc(std::vector<int> unitIDList, Token token) {
  std::optional<BackKeyOffScope> noBackKey(std::in_place);
  CancelSource cancel(token);
  auto window = co_await ShowWindow<DownloadWindow>.Opened(TITLE, "ダウンロード準備中", {},
                                                           [cancel]() mutable { cancel.Cancel(); });
  if (!window) co_return;

  window->SetDownloadInfo("ダウンロードリストを作成中", 0);
  co_await NextFrame(token);
  auto finished = SaveUnitIDList();
  bool failed = false;
  int count = int(unitIDList.size());
  for (int done = 0; done < count && !cancel.token().cancelled(); ++done) {
    if (window)
      window->SetDownloadInfo(Format("ダウンロード中…{0}%\n({1}/{2})", done * 100 / count, done, count),
                              float(done) / float(count));
    auto addresses = AddressesOf(unitIDList[size_t(done)]);
    bool arrived = true;
    if (!addresses.empty()) try {
        arrived = co_await AssetCatalogManager::Inst()->Preload(std::move(addresses), cancel.token());
      } catch (const Cancelled&) {
        break;
      } catch (const std::exception&) {  // the others may still arrive
        arrived = false;
      }
    if (arrived)
      finished.push_back(unitIDList[size_t(done)]);
    else
      failed = true;
  }
  SetSaveUnitIDList(std::move(finished));
  if (window) {
    window->Close();
    co_await window->WaitForCloseAsync(token);
  }
  noBackKey.reset();
  if (cancel.token().cancelled())
    co_await Notice(TITLE, "ダウンロードをキャンセルしました", token);
  else if (failed)
    co_await Notice("エラー", "データの取得に失敗しました", token);
  else {
    co_await Seconds(0.1, Clock::REAL, token);
    co_await Notice(TITLE, "ダウンロードが完了しました", token);
  }
}
