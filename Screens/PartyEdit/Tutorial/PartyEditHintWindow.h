// Pages of hints on how to form a team.
#pragma once
#include "Screens/Home/Topic/TopicPagesWindow.h"

class PartyEditHintWindow : public TopicPagesWindow {
 public:
  static constexpr const char *BASE_IMAGE_PATH = "Screen/PartyEdit/Tutorial/party_edit_tutorial_{0:D3}.png",
                              *PARTY_EDIT_TUTORIAL_IMAGE_IDS = "0, 1, 2, 3, 4, 5";
  static void Create();
  // Leaves out what is no number, and pictures that cannot be loaded.
  Engine::Task<> Init(std::string imageIds);
};
