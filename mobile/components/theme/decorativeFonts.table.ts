import AbrilFatface from './fonts/AbrilFatface.ttf';
import AmaticSC from './fonts/AmaticSC.ttf';
import Anton from './fonts/Anton.ttf';
import Audiowide from './fonts/Audiowide.ttf';
import B612Mono from './fonts/B612Mono.ttf';
import Bangers from './fonts/Bangers.ttf';
import BlackOpsOne from './fonts/BlackOpsOne.ttf';
import Bungee from './fonts/Bungee.ttf';
import BungeeShade from './fonts/BungeeShade.ttf';
import Chewy from './fonts/Chewy.ttf';
import Creepster from './fonts/Creepster.ttf';
import DynaPuff from './fonts/DynaPuff.ttf';
import Graduate from './fonts/Graduate.ttf';
import LibreCaslonText from './fonts/LibreCaslonText.ttf';
import Limelight from './fonts/Limelight.ttf';
import Monoton from './fonts/Monoton.ttf';
import Orbitron from './fonts/Orbitron.ttf';
import Pacifico from './fonts/Pacifico.ttf';
import Parisienne from './fonts/Parisienne.ttf';
import PermanentMarker from './fonts/PermanentMarker.ttf';
import PirataOne from './fonts/PirataOne.ttf';
import PlayfairDisplay from './fonts/PlayfairDisplay.ttf';
import PressStart2P from './fonts/PressStart2P.ttf';
import RubikDirt from './fonts/RubikDirt.ttf';
import Rye from './fonts/Rye.ttf';
import Shojumaru from './fonts/Shojumaru.ttf';
import Silkscreen from './fonts/Silkscreen.ttf';
import SpecialElite from './fonts/SpecialElite.ttf';
import Staatliches from './fonts/Staatliches.ttf';
import Syne from './fonts/Syne.ttf';
import Unbounded from './fonts/Unbounded.ttf';
import UnifrakturCook from './fonts/UnifrakturCook.ttf';

/** Display fonts by family name. Naming a file here loads nothing: a font is fetched when a theme first uses it. */
export const DECORATIVE_FONTS: Readonly<Record<string, number>> = {
  'CV-AbrilFatface': AbrilFatface,
  'CV-AmaticSC': AmaticSC,
  'CV-Anton': Anton,
  'CV-Audiowide': Audiowide,
  'CV-B612Mono': B612Mono,
  'CV-Bangers': Bangers,
  'CV-BlackOpsOne': BlackOpsOne,
  'CV-Bungee': Bungee,
  'CV-BungeeShade': BungeeShade,
  'CV-Chewy': Chewy,
  'CV-Creepster': Creepster,
  'CV-DynaPuff': DynaPuff,
  'CV-Graduate': Graduate,
  'CV-LibreCaslonText': LibreCaslonText,
  'CV-Limelight': Limelight,
  'CV-Monoton': Monoton,
  'CV-Pacifico': Pacifico,
  'CV-Parisienne': Parisienne,
  'CV-PermanentMarker': PermanentMarker,
  'CV-PirataOne': PirataOne,
  'CV-PlayfairDisplay': PlayfairDisplay,
  'CV-PressStart2P': PressStart2P,
  'CV-RubikDirt': RubikDirt,
  'CV-Rye': Rye,
  'CV-Shojumaru': Shojumaru,
  'CV-Silkscreen': Silkscreen,
  'CV-SpecialElite': SpecialElite,
  'CV-Staatliches': Staatliches,
  'CV-Syne': Syne,
  'CV-UnifrakturCook': UnifrakturCook,
  // The two families of the studio have no free version: open ones of the same character stand in.
  'CV-BankGothic': Orbitron,
  'CV-ClashDisplay': Unbounded,
};
