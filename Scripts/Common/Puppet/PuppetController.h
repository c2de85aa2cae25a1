#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Puppet/PuppetController.h"
