#include "Screens/Help/HelpAPI.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

Task<HelpAPI::Items> HelpAPI::LoadIndex(Token token) {
  auto reply = co_await Common::Inst()->NetManager->LoadAsync("Help", "index", {}, token);
  UserData::Inst().UpdateData(reply);
  co_return ReadRecords<MstHelp>(reply["MainItemList"]);
}
Task<HelpAPI::Items> HelpAPI::LoadGetSubItemList(int helpIndex, Token token) {
  auto reply = co_await Common::Inst()->NetManager->LoadAsync("Help", "getSubItemList",
                                                              {{"help_index", helpIndex}}, token);
  UserData::Inst().UpdateData(reply);
  auto pages = ReadRecords<MstHelp>(reply["SubItemList"]);
  std::ranges::stable_sort(pages, std::greater(), &MstHelp::priority);
  co_return pages;
}
