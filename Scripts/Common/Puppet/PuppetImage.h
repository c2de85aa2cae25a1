// Shows puppets inside the interface: a camera of its own films them into a picture. Each image films at a
// place of its own, so none sees the puppets of another.
#pragma once
#include "Engine/Ui/Graphic.h"
#include "Libraries/Orrel/Skerry/Scripts/Puppet/PuppetController.h"

class PuppetImage : public Engine::Component {
 public:
  FIELDS(_renderCamera, _targetImage, _useLayer)
  using Template = Engine::Ptr<Engine::SceneObject>;
  Engine::Event<Template> OnShowRenderBefore;  // before a puppet is seen for the first time
  std::vector<Template> TargetObjects;
  std::vector<Engine::Ptr<PuppetController>> Controllers;
  std::vector<int> UnitIds;  // of the puppets

  // The template stays as long as its loader's token says.
  void Show(Template puppet, float timeScale = 1, int unitId = 0);
  void AddUnit(Template puppet, Engine::Vector3 addOffsetPos, float animationNormalizedOffset = 0,
               int unitId = 0);
  void Cleanup();
  void SetScale(float scale) { _modelScale = scale; }
  void SetModelPositionOffset(float x, float y, float z) { _modelPositionOffset = {x, y, z}; }
  Engine::Vector3 ModelOffsetPosition() const { return _modelPositionOffset; }
  void SetCameraSize(float orthographicSize);
  static float CalcOrthographicSize(float size);
  Engine::Vector3 CalculateHeadPos();
  Engine::Vector3 GetHeadPosOnCanvas(int unitId, Engine::Ptr<Engine::Canvas> canvas);
  Engine::Ptr<PuppetController> GetControllerByUnitId(int unitId) const;
  int GetIndexFromUnitId(int unitId) const;
  Template TargetObject() const { return TargetObjects.empty() ? Template() : TargetObjects[0]; }
  Engine::Ptr<Engine::RawImage> GetRawImage() const { return _targetImage; }
  const Engine::Picture& GetRenderTexture() const { return _renderTexture; }
  Engine::Ptr<Engine::Camera> GetRenderCamera();

  class RenderSpaceAllocator {
   public:
    Engine::Vector3 RentSpace(const PuppetImage* image);
    void ReleaseSpace(const PuppetImage* image);

   private:
    std::vector<const PuppetImage*> _rentSpaceImages;  // none: free
  };

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  void Place(Template puppet, Engine::Vector3 offset, float timeScale, float animationNormalizedOffset,
             int unitId);
  void SetUpCamera();
  void CreateRenderTexture();
  Engine::Task<> ShowLater(Template puppet, float animationNormalizedOffset);
  static RenderSpaceAllocator _renderSpaceAllocator;
  Engine::Ptr<Engine::Camera> _renderCamera;
  Engine::Ptr<Engine::RawImage> _targetImage;
  int _useLayer = 0;
  float _modelScale = 1;
  Engine::Vector3 _modelPositionOffset;
  Engine::Picture _renderTexture;
};
