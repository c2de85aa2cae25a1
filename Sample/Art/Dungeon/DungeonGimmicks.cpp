// Which look each gimmick of the sample world has.
#include "Engine/Ui/TemplateAddress.h"
#include "Screens/Dungeon/Gimmick/DungeonGimmickChangeObject.h"

using namespace Engine;

// Looks that are nothing but their template.
#define GIMMICK_LOOK(Name, Base) \
  class Name : public Base {};   \
  COMPONENT(Name)
GIMMICK_LOOK(TP_Heal, Component)
GIMMICK_LOOK(TP_Revive, Component)
GIMMICK_LOOK(TP_Helper, Component)
GIMMICK_LOOK(TP_Bus, Component)
GIMMICK_LOOK(TP_Lift, Component)
GIMMICK_LOOK(TP_Plate, Component)
GIMMICK_LOOK(TP_PlatePressed, Component)
GIMMICK_LOOK(TP_Bridge, Component)
GIMMICK_LOOK(TP_Torch, Component)
GIMMICK_LOOK(TP_Vent, Component)
GIMMICK_LOOK(TP_DoorSwitch, Component)
GIMMICK_LOOK(TP_Rival, Component)
GIMMICK_LOOK(TP_Catalyst, Component)
GIMMICK_LOOK(TP_Treasure, Component)
GIMMICK_LOOK(TP_RareTreasure, Component)
GIMMICK_LOOK(TP_Trap, DungeonGimmickChangeObject)

static TemplateAddress Look(int objectId, const char* component) {
  return {"Screen/Dungeon/Gimmick/Template/TP_" + std::to_string(objectId) + ".template", component};
}
static const TemplateAddress looks[] = {
    Look(3101, "TP_Heal"),          Look(3102, "TP_Revive"),       Look(3103, "TP_switch"),
    Look(3104, "TP_Lift"),          Look(3105, "TP_Warp"),         Look(3106, "TP_WarpEnd"),
    Look(3107, "TP_Helper"),        Look(3108, "TP_gate"),         Look(3109, "TP_CastleGate"),
    Look(3110, "TP_onceMoveFloor"), Look(3111, "TP_Trap"),         Look(3112, "TP_Bridge"),
    Look(3113, "TP_Torch"),         Look(3116, "TP_WarpEnd"),      Look(13120, "TP_Bus"),
    Look(3140, "TP_Plate"),         Look(3141, "TP_PlatePressed"), Look(3160, "TP_Hammer"),
    Look(3161, "TP_IronBall"),      Look(3162, "TP_BreakBox"),     Look(3170, "TP_Vent"),
    Look(3171, "TP_Lava"),          Look(3172, "TP_IceCanon"),     Look(3180, "TP_RotationDoor"),
    Look(3181, "TP_DoorSwitch"),    Look(4001, "TP_Rival"),        Look(4003, "TP_Rival"),
    Look(4004, "TP_Rival"),         Look(5001, "TP_Treasure"),     Look(5002, "TP_RareTreasure"),
    Look(15003, "TP_Catalyst")};
