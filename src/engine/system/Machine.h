#pragma once

#include <string>

/// What the computer tells about itself. What it does not know is empty or 0.
namespace bwk::Machine {

/// Such as "ThinkPad X1".
std::string model();
/// Its name in the network.
std::string name();
/// The same whenever the game runs here, and another on any other computer.
std::string id();

std::string processorType();
int processorCount();
int memoryMegabytes();

} // namespace bwk::Machine
