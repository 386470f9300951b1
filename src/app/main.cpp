#include "app/Brindlewick.h"

int main() {
    return bwk::Brindlewick::run();
}
