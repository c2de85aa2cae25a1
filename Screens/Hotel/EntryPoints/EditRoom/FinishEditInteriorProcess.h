// The three ways in which the edit of one interior ends, for a new one and for one that stood in the room.
#pragma once
#include "Screens/Hotel/EntryPoints/EditRoom/HotelEditState.h"
#include "Screens/Hotel/Interiors/HotelInteriorObject.h"

class IFinishEditInteriorProcess {
 public:
  enum class Action { Cancel, Delete, Submit };
  IFinishEditInteriorProcess(Engine::Ptr<HotelEditState> edit, Engine::Ptr<HotelInteriorObject> interior)
      : Interior(interior), _edit(edit) {}
  virtual ~IFinishEditInteriorProcess() = default;
  virtual void Cancel() = 0;
  virtual void Delete();  // takes it out of the room
  virtual void Submit();  // logs where it stands

  const Engine::Ptr<HotelInteriorObject> Interior;

 protected:
  Engine::Ptr<HotelEditState> _edit;
};

class FinishPutNewInteriorProcess : public IFinishEditInteriorProcess {
 public:
  using IFinishEditInteriorProcess::IFinishEditInteriorProcess;
  void Cancel() override { Delete(); }
  void Submit() override;
};

class FinishEditExistInteriorProcess : public IFinishEditInteriorProcess {
 public:
  using IFinishEditInteriorProcess::IFinishEditInteriorProcess;
  void Cancel() override;
  void Delete() override;

 private:
  HotelInteriorLayoutData _lastLayout = Interior->Layout();
};
