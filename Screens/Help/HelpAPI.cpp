#include "Screens/Help/HelpAPI.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

Task<HelpAPI::Items> HelpAPI::LoadIndex(Token token) {
  auto reply = co_await Server::Change("Help", "index").With(token);
  co_return reply["MainItemList"].Rows<MstHelp>();
}
Task<HelpAPI::Items> HelpAPI::LoadGetSubItemList(int helpIndex, Token token) {
  auto reply = co_await Server::Change("Help", "getSubItemList", {{"help_index", helpIndex}}).With(token);
  auto pages = reply["SubItemList"].Rows<MstHelp>();
  std::ranges::stable_sort(pages, std::greater(), &MstHelp::priority);
  co_return pages;
}
