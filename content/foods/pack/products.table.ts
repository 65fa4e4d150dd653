/**
 * Packaged products of makers that don't exist, in the columns of foods.table.ts. Their first word is the maker's.
 */
export const PRODUCTS = `
# snacks
Nordfjell protein bar | 365 33 36 11 12 3 5 280 | piece 60 | |
Nordfjell oat bar | 430 8 58 18 7 19 6 150 | piece 45 | |
Kernwell crunchy bar | 465 9 62 20 6 24 5 190 | piece 42 | |
Kernwell trail mix | 498 14 42 32 7 24 5 110 | serving 40 | |

# desserts
Little Moon chocolate bar | 546 6.5 57 32 3.5 52 19 80 | piece 45 | |
Little Moon ice cream | 218 3.8 24 12 0.6 21 7.5 60 | serving 66, cup 132 | |
Little Moon cookies | 488 5.6 64 23 2.5 35 11 320 | 2 piece 14 | |

# milks
Havre oat drink | 46 1.1 6.8 1.5 0.8 3.8 0.2 40 | cup 240 | |
Havre barista oat drink | 61 1.1 6.6 3 0.8 3.8 0.3 42 | cup 240 | |

# yogurts
Skyr & Sons vanilla skyr | 66 10 6.2 0.2 0 5.6 0.1 45 | serving 170, cup 245 | |
Skyr & Sons plain skyr | 60 11 4 0.2 0 4 0.1 50 | serving 170, cup 245 | |

# sodas
Zesta cola | 42 0 10.6 0 0 10.6 0 8 | serving 330, cup 240 | |
Zesta zero | 0.4 0 0 0 0 0 0 12 | serving 330, cup 240 | |

# cereals
Kernwell honey rings | 382 8.5 76 4.6 8 22 0.8 480 | serving 40, cup 30 | |
Kernwell fruit muesli | 372 10 63 7.5 9 18 1.4 40 | serving 50, cup 100 | |
`;

/** The makers, and the words that people leave out of their names. */
export const MAKERS = ['Nordfjell', 'Kernwell', 'Little Moon', 'Havre', 'Skyr & Sons', 'Zesta'];
