// What stands on the cells of dungeons looks like this.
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
GIMMICK_LOOK(TP_SecondRival, Component)
GIMMICK_LOOK(TP_TopRival, Component)
GIMMICK_LOOK(TP_NightRival, Component)
GIMMICK_LOOK(TP_TrialRival, Component)
GIMMICK_LOOK(TP_Catalyst, Component)
GIMMICK_LOOK(TP_Treasure, Component)
GIMMICK_LOOK(TP_RareTreasure, Component)
GIMMICK_LOOK(TP_Trap, DungeonGimmickChangeObject)

static TemplateAddress Look(const char* object, const char* component) {
  return {Format("Screen/Dungeon/Gimmick/Prefab/TP_{0}.prefab", std::string(object)), component};
}
// By kind, and those that differ from the others of their kind by number.
static const TemplateAddress looks[] = {Look("HEAL", "TP_Heal"),
                                        Look("REVIVE", "TP_Revive"),
                                        Look("SWITCH", "TP_switch"),
                                        Look("MOVE_FLOOR", "TP_Lift"),
                                        Look("WARP", "TP_Warp"),
                                        Look("WARP_END", "TP_WarpEnd"),
                                        Look("HELPER", "TP_Helper"),
                                        Look("GATE", "TP_gate"),
                                        Look("ONCESWITCH", "TP_Plate"),
                                        Look("ONCEMOVE_FLOOR", "TP_onceMoveFloor"),
                                        Look("TRAP_DAMAGE", "TP_Trap"),
                                        Look("BRIDGE", "TP_Bridge"),
                                        Look("TORCH", "TP_Torch"),
                                        Look("HAMMER", "TP_Hammer"),
                                        Look("IRON_BALL", "TP_IronBall"),
                                        Look("BREAK_BOX", "TP_BreakBox"),
                                        Look("MAGUMA", "TP_Vent"),
                                        Look("LAVA", "TP_Lava"),
                                        Look("ICE_CANNON", "TP_IceCanon"),
                                        Look("ROTATION_DOOR", "TP_RotationDoor"),
                                        Look("ROTATION_DOOR_SWITCH", "TP_DoorSwitch"),
                                        Look("CASTLE_GATE", "TP_CastleGate"),
                                        Look("ENEMY", "TP_Rival"),
                                        Look("TREASURE", "TP_Treasure"),
                                        Look("CATALYST", "TP_Catalyst"),
                                        Look("3141", "TP_PlatePressed"),
                                        Look("3171", "TP_Lava"),
                                        Look("4002", "TP_SecondRival"),
                                        Look("4003", "TP_TopRival"),
                                        Look("4004", "TP_NightRival"),
                                        Look("4005", "TP_TrialRival"),
                                        Look("5002", "TP_RareTreasure"),
                                        Look("13120", "TP_Bus"),
                                        Look("15003", "TP_Catalyst")};
