// What the sources of effect kinds need.
#pragma once
#include "Engine/Data/Format.h"
#include "Screens/Battle/Damage/BattleDamageStatus.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/Simulation/BattleView.h"
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"
#include "Screens/Battle/StateEffect/Rounding.h"
#include "Screens/Battle/StateEffect/StateEffect.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/StateEffect/StateEffectText.h"
#include "Screens/Battle/Unit/BattleUnit.h"
