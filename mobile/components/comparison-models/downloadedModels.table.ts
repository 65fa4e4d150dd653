// Written by content/models/writeModels.ts.
export const DOWNLOADED_MODELS: Readonly<Record<string, { md5: string; bytes: number }>> = {
  banana: { md5: '9a7ff81c464bf78cf2342312a0b13a24', bytes: 65880 },
  car: { md5: 'fed81b88a4d2d91e0eac3e1cdad9e14e', bytes: 614636 },
  football: { md5: '87de4e1bac4191da37a15f3d78ec033e', bytes: 116208 },
  pawn: { md5: '5babb0ff0913e5624fb448df0e1d2dba', bytes: 130980 },
  watermelon: { md5: '207267255722903658a84afd916ded16', bytes: 125376 },
};
