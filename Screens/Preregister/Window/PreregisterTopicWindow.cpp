#include "Screens/Preregister/Window/PreregisterTopicWindow.h"


using namespace Engine;

COMPONENT(PreregisterTopicWindow)

Task<> PreregisterTopicWindow::Init(std::vector<MstPreregisterTopic> topics) {
  auto pictures = Common::Inst()->ExternalTextureLoader;
  co_await pictures->LoadTexture("preregister", topics, token());
  std::vector<Page> pages;
  for (auto& topic : topics) pages.push_back({pictures->GetSprite(topic), ""});
  ShowPages(std::move(pages));
}
