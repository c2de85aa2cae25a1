// The two ways of picking an interior to edit. Each gives it with the process that ends its edit.
#pragma once
#include "Screens/Hotel/EntryPoints/EditRoom/FinishEditInteriorProcess.h"

using PickedInterior = std::unique_ptr<IFinishEditInteriorProcess>;

// From the palette. Skins are put on at once, and the choice goes on.
struct SelectNewInteriorFlow {
  static Engine::Task<PickedInterior> BootFlow(Engine::Ptr<HotelEditState> edit, Engine::Token token);
};
// By a touch in the room.
struct SelectExistInteriorFlow {
  static Engine::Task<PickedInterior> BootFlow(Engine::Ptr<HotelEditState> edit, Engine::Token token);
};
