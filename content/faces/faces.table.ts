/** Skin, hair, clothes and the ground behind them. */
type Colours = readonly [skin: string, hair: string, clothes: string, ground: string];

export interface Look {
  head: string;
  face: string;
  colours: Colours;
  beard?: string;
  glasses?: string;
}

/** Made-up people, by handle: the seeded accounts and the library's coaches. */
export const FACES: Readonly<Record<string, Look>> = {
  'mia.torres': { head: 'longCurly', face: 'smileBig', colours: ['d08b5b', '2c1b18', 'e78276', 'ffe3d6'] },
  noahweber: { head: 'short3', face: 'smile', colours: ['ffdbb4', 'b58143', '8fa7df', 'd6e4ff'] },
  lena_park: { head: 'longBangs', face: 'cute', colours: ['ffdbb4', '2c1b18', 'ffcf77', 'fff0c9'] },
  'omar.h': {
    head: 'short4',
    face: 'smile',
    colours: ['ae5d29', '2c1b18', '78e185', 'd9f5dc'],
    beard: 'full',
  },
  'priya.lifts': { head: 'bun', face: 'smileBig', colours: ['ae5d29', '2c1b18', 'e279c7', 'fbdcf3'] },
  big_eddie: {
    head: 'noHair1',
    face: 'cheeky',
    colours: ['edb98a', 'a55728', '9ddadb', 'd8f3f3'],
    beard: 'full3',
  },
  jonas_runs: {
    head: 'short1',
    face: 'calm',
    colours: ['ffdbb4', 'f59797', 'fdea6b', 'fff6cc'],
    glasses: 'glasses3',
  },
  'aisha.m': { head: 'hijab', face: 'smile', colours: ['ae5d29', '4a312c', '8fa7df', 'dfe6fb'] },
  tomfoxx: { head: 'pomp', face: 'smileTeethGap', colours: ['edb98a', 'c93305', 'e78276', 'ffdcd6'] },
  'sofia.r': { head: 'mediumStraight', face: 'smileBig', colours: ['edb98a', '724133', '78e185', 'ddf6e0'] },
  'kenji.t': {
    head: 'short5',
    face: 'smile',
    colours: ['ffdbb4', '2c1b18', 'e78276', 'e5e0fa'],
    glasses: 'glasses2',
  },
  grace_oh: { head: 'afro', face: 'smileBig', colours: ['694d3d', '2c1b18', 'ffcf77', 'ffedd1'] },
  rising: { head: 'medium1', face: 'smile', colours: ['d08b5b', '4a312c', '9ddadb', 'd5eff0'] },
  veteran: {
    head: 'grayMedium',
    face: 'calm',
    colours: ['edb98a', '8a8a8a', 'ffcf77', 'fbe7c2'],
    beard: 'goatee1',
  },
  coach: { head: 'longAfro', face: 'smileBig', colours: ['ae5d29', '4a312c', '3b82f6', 'dbe8ff'] },
  client: { head: 'short2', face: 'smile', colours: ['edb98a', '724133', 'e78276', 'ffe9d6'] },
  // Those whom new coaches try the app with.
  'demo-ada': { head: 'mediumBangs2', face: 'smile', colours: ['d08b5b', '724133', '78e185', 'd9f5dc'] },
  'demo-ben': {
    head: 'shaved2',
    face: 'calm',
    colours: ['ffdbb4', 'b58143', '9ddadb', 'd8f3f3'],
    beard: 'full2',
  },
  'demo-cleo': { head: 'buns', face: 'cute', colours: ['694d3d', '2c1b18', 'e279c7', 'fbdcf3'] },
  'maya.trains': { head: 'mediumBangs3', face: 'driven', colours: ['ffdbb4', 'ecdcbf', '78e185', 'd9f5dc'] },
  'theo.lifts': { head: 'cornrows', face: 'smile', colours: ['694d3d', '2c1b18', 'e78276', 'ffdfd0'] },
  'ines.moves': { head: 'bangs', face: 'cute', colours: ['d08b5b', '4a312c', '8fa7df', 'dde6fb'] },
  // Members of the seeded gyms, as their desks know them.
  'alma.reyes': { head: 'bangs', face: 'smile', colours: ['d08b5b', '4a312c', 'ffcf77', 'fff0c9'] },
  'bruno.costa': {
    head: 'short3',
    face: 'calm',
    colours: ['d08b5b', '2c1b18', '9ddadb', 'd8f3f3'],
    beard: 'moustache2',
  },
  'carla.weiss': { head: 'bun2', face: 'smile', colours: ['ffdbb4', 'b58143', 'e279c7', 'fbdcf3'] },
  'dmitri.volkov': { head: 'shaved1', face: 'driven', colours: ['ffdbb4', '724133', '8fa7df', 'dfe6fb'] },
  'emma.lindgren': { head: 'long', face: 'cute', colours: ['ffdbb4', 'ecdcbf', '78e185', 'd9f5dc'] },
  'farid.nasser': {
    head: 'short4',
    face: 'smileBig',
    colours: ['ae5d29', '2c1b18', 'e78276', 'ffe3d6'],
    beard: 'full2',
  },
  'greta.hahn': {
    head: 'grayBun',
    face: 'smile',
    colours: ['edb98a', '8a8a8a', 'e78276', 'ffdcd6'],
    glasses: 'glasses',
  },
  'hugo.martins': { head: 'twists', face: 'smile', colours: ['694d3d', '2c1b18', 'fdea6b', 'fff6cc'] },
  'jamal.brooks': { head: 'flatTop', face: 'smileBig', colours: ['694d3d', '2c1b18', '9ddadb', 'd5eff0'] },
  'kaya.demir': { head: 'mediumBangs3', face: 'calm', colours: ['edb98a', '4a312c', '8fa7df', 'd6e4ff'] },
  'leo.fontaine': { head: 'pomp', face: 'cheeky', colours: ['ffdbb4', '724133', 'ffcf77', 'ffedd1'] },
  'marta.kowalska': { head: 'medium2', face: 'smile', colours: ['ffdbb4', 'c93305', '9ddadb', 'd8f3f3'] },
  'nils.eriksen': {
    head: 'hatBeanie',
    face: 'smile',
    colours: ['ffdbb4', 'b58143', '78e185', 'ddf6e0'],
    beard: 'full4',
  },
  'pedro.alves': { head: 'short1', face: 'smile', colours: ['d08b5b', '2c1b18', 'e78276', 'ffe9d6'] },
  'qiu.lan': {
    head: 'longBangs',
    face: 'smile',
    colours: ['ffdbb4', '2c1b18', 'e279c7', 'fbdcf3'],
    glasses: 'glasses2',
  },
  'rita.moreau': {
    head: 'mediumStraight',
    face: 'smile',
    colours: ['edb98a', '724133', 'fdea6b', 'fff6cc'],
  },
  'tomoko.ito': { head: 'buns', face: 'cute', colours: ['ffdbb4', '2c1b18', '8fa7df', 'dfe6fb'] },
  'vera.novak': { head: 'mediumBangs', face: 'smile', colours: ['ffdbb4', 'b58143', 'e78276', 'ffdcd6'] },
  'will.harper': {
    head: 'short2',
    face: 'calm',
    colours: ['edb98a', 'a55728', '78e185', 'd9f5dc'],
    glasses: 'glasses3',
  },
  'yusuf.kaplan': { head: 'dreads1', face: 'smileBig', colours: ['ae5d29', '2c1b18', 'ffcf77', 'fbe7c2'] },
  'zara.ahmed': { head: 'hijab', face: 'smileBig', colours: ['d08b5b', '8fa7df', 'e279c7', 'fbdcf3'] },
  'anton.berg': { head: 'mohawk', face: 'driven', colours: ['ffdbb4', 'b58143', '9ddadb', 'd5eff0'] },
  'dana.levy': { head: 'longCurly', face: 'smile', colours: ['d08b5b', '2c1b18', '78e185', 'ddf6e0'] },
};
