// A picture that is taped into the book of chapters.
#pragma once
#include "Engine/Engine.h"

class ChapterDetailThumbnail : public Engine::Component {
 public:
  HAS_FIELDS
  // A colour that cannot be read leaves the tapes as they are. The latest picture wins.
  Engine::Task<> Init(std::string address, std::string tapeColor);

 private:
  Engine::Ptr<Engine::Image> _imgBg;
  std::vector<Engine::Ptr<Engine::Image>> _imgTapeArray;
};
