"""What the picture generators share."""
