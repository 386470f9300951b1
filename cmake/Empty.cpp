// The one source of the target that holds the tests' precompiled header.
