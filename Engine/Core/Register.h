// Registrations run when the program starts, and nobody ever names them: `REGISTER OnReset([] { … });`
#pragma once

#define REGISTER__(name, number) [[maybe_unused]] static const auto name##number =
#define REGISTER_(name, number) REGISTER__(name, number)
#define REGISTER REGISTER_(registered, __COUNTER__)
