export const ENTRANCE_SPRING = { stiffness: 280, damping: 32, mass: 1 };
export const SWAP_TIMING = { duration: 220 };
