// Tints some images in the colour of a label.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstCharacter.h"

class UnitDetailScreenUIColorChanger : public Engine::Component {
 public:
  FIELDS(_targetImages)
  void SetColor(int campId) {
    const Engine::Color color = MstCamp::GetCampColor(campId);
    for (auto& image : _targetImages) image->color = color.Alpha(image->color.a);
  }

 private:
  std::vector<Engine::Ptr<Engine::Image>> _targetImages;
};
