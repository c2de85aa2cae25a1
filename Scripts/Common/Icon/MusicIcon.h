// A song that the player can own.
#pragma once
#include "Scripts/Common/Icon/CollectionIcon.h"

class MusicIcon : public CollectionIcon {
 public:
  static constexpr const char* Address = "Screen/Common/Icon/MusicIcon.template";
  static Engine::Ptr<MusicIcon> Create(Engine::Ptr<Engine::SceneObject> parent, float scale);
  void Init(int musicID, Action onClick = {});
  void SetIcon(int musicId);
  void SetDescriptionEvent();  // a tap tells of the song

 private:
  int _musicID = 0;
};
