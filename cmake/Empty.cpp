// Gives a target that has no sources of its own something to compile.
