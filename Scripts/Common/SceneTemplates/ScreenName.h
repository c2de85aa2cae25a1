// The screens of the main scene, by the numbers that links and blueprints know them by.
#pragma once
#include "Engine/Core/Enum.h"

ENUM(ScreenName, Invalid, Home, Field, Territory, Gacha, Battle, FirstTutorial = 11, NewUnitSequence,
     SelectFirstUnit, FirstTutorialGacha, UnitRankUp = 22, LevelSync = 24, Assistant, UserRanking, Unit = 30,
     UnitList, UnitTrust, UnitTrustDetail, UnitDetail, UnitMemory, UnitMemoryDetail, UnitPotential,
     UnitBookDetail, PartyEdit = 41, PartyRegister, Dungeon = 52, Dungeon_EventTop, GiftPack = 60, Market,
     Labyrinth = 70, Tower, Galge_Top = 80, Galge, Guild = 90, GuildHunt, GuildRaid, GuildFund, PvpTop = 110,
     Pvp, PvpHigh, PvpExtra, PvpSurvival, PvpGlory, Sugoroku = 120, Legion = 130, LegionBoss,
     BattleResultWin = 200, BattleResultLose, TheaterRoom = 210, TheaterRoom_Story, TheaterRoom_Event,
     TheaterRoom_Character, TheaterRoom_Memory, TheaterRoom_Extra, TheaterRoom_Galge = 217, StoryDetail = 219,
     Hotel, InteriorShop, EventTop = 300, EventTopEnd = 399, MusicList = 411, Dummy_Battle = 999,
     PlayAdv = 99000, UnitGallery, KeepGacha = 99902, ShopTrade)
