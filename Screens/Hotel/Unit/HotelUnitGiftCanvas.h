// The name of a friend over her visiting idol, and the gift that the idol may have brought. It lies in the
// interface, follows the figure and goes with it.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Engine/Engine.h"

class HotelUnitGiftCanvas : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<Engine::SceneObject> figure, Engine::Ptr<Engine::Camera> camera, bool isShowGift,
            std::string friendUserName);
  bool HasGift() const { return _rootGift->active(); }
  // Ends when the player has seen the gift, or when the request has failed: then she keeps it.
  Engine::Task<> ReceiveGiftAsync(Engine::Token token);

 protected:
  void OnLateUpdate() override;

 private:
  Engine::Ptr<Engine::SceneObject> _canvas, _rootGift;
  Engine::Ptr<Engine::Label> _textFriendUserName;
  Engine::Ptr<Engine::SceneObject> _figure;
  Engine::Ptr<Engine::Camera> _camera;
};
