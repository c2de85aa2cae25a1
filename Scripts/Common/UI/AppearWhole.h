// Pictures are read and painted by other threads: they come a moment after what shows them.
#pragma once
#include "Engine/Engine.h"

// Ends when all that the interface has asked for are there, or after so many seconds.
Engine::Task<> PicturesCome(Engine::Token token, double longest);
// As opaque as that nobody sees it: what is quite clear is not painted, and asks for no picture.
constexpr float UNSEEN_ALPHA = .003f;
// Keeps a new page unseen until then, and fades it in: it does not fill up before the player's eyes.
Engine::Task<> AppearWhole(Engine::Ptr<Engine::SceneObject> page);
