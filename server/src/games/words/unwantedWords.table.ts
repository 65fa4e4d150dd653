const toWords = (text: string) => text.trim().split(/\s+/);

/** Words of two and three letters, with their forms and compounds: what else begins like them is harmless. */
const UNWANTED = new Set(
  toWords(`
abo abos ass asses bum bumbag bumbags bummed bummer bummers bummest bumming bums cum cumming cums gipsies gipsy ho hoe
hoer hoers hoes hos hun huns jap japs jew jewed jewess jewesses jewfish jewing jewish jews muff muffs nip nips nob
nobs pee peed peeing peepee peepees pees pom poms poo pooed pooing poos shat sod sodded sodding sods stab stabs tit
tits wee weeing wees weewee weewees wop wops`),
);

/** Every word that begins like one of these is as bad, or a small loss. */
const STEMS = toWords(`
abort abus adulter anal anorex anus apartheid areol arse arson asphyxiat assassin assault asshol autoero backstab
bagnio ballock balls barf bastard bawd beaner behead berk bestial bigot bimbo binghi bint bisex bitch blackam blackboy
blackfac blackfellow bloodb bloodi bloodl bloodsh bloodthirst bloody blowjob bludgeon bogtrot bohunk bollix bollock
bondage boner bonk boob booger boong bosom breast brothel buckra bugger bulimi bungh butch butt cadaver cancer
cannibal carnal castrat catamit cathouse chav chinam chink circumcis clit cock cocotte coit coloreds coloureds
concubin condom cooli coon coprol coprop copulat corpse crap cretin cripp crotch crucif cuckol cunn cunt dago damm
damn darkey darkie darky decapit defecat deflor deflower demirep diarrh dick diddl dike dildo dimwit dink disembow
dominatr dong dork douch dyke dysent ejaculat enema enslav erecti erogen eroti eroto eskimo eunuch euthan excrement
excret executio exterminat faec fag fann fart fatso fattie fatty fecal feces feck feeblem fellat felon feticid fetish
filicid flasher flatul flooz foeticid fondl foreplay foreskin fornic fratricid frig frott fuck gallows gangb garrot
gash gay genit genocid gestap gigolo gimp glans godd golliw gonad gonorr gook goy greaseball greaser gringo grope
groping guillotin gyp halfbr halfcas halfwit hanged hangm haole harass harelip harem harlot heathen heeb hell
hermaphrod heroin herpes hetaer hetair hijack hillbill holocaust homicid homo honkey honkie honky hooker hooknos
hooter horni horny hostage hottentot hunchb huss hymen hymie idiot imbecil incest infanticid infidel injun intercours
ithyph jackass jezebel jigab jihad jock kafir kanak kidnap kike kill knifed knifing knocker kraut labia lascar lech
leper lepro lesb lewd libid licenti limey loonie loony lubra lunatic lust lynch maim mammies mammill mammy manslaught
masochis massacr masturb matricid menstru mick midget milf mingi miscegen molest mong moron motherf mugg mulatt murder
mutilat muzzie naked nancy nazi necroph negr nigg nigra nipple nitwit nonwhite nookie nooky noose nude nudi nudn
nutcase nuthouse nutter nymph obes obscen octoroon ofay onani oral orgas orgi orgy paddi paddy paedo paki pansi pansy
panti panty papis papoose parricid patricid pecker pederast pedoph peeps penile penis perine perv phall piccanin
pickanin piddl pikey pimp piss plonker pogrom polack pommi pommy ponce ponci poncy poof poon poop popery popish porn
pouf prepuc priap prick prig prostitut psycho pube pubi pudend puke puking puss putz pygm quadroon quean queer quickie
racis raghead randi randy rape rapin rapist ravish rectal rectum redneck redskin regicid retard rimming rogered roofi
sadis sadomas sambo sapphic sapphis savage scatolog schiz schmuck scrot scumb seduc semen sex shag sheenie sheeny
shemale shiksa shit shmuck shylock shyster sissi sissy skinhead slag slapper slattern slaughter slave slavin slavis
slut smegma smut snatch snot sodom sororicid spank spast spaz sperm spic spik spook spunk squaw stabb strangl
streetwalk stripper striptea strump suck suicid swastika syphil taig tart teat terroris testes testic testis threesom
titt topless tortur tosser tossp towelhead tramp trann transsex transvest tribad trollop trull turd tush twat twink
urin uxoricid vagin venereal vibrator violat vomit voyeur vulv wang wank weeni weeny welsh wench wetback whitey whor
wigger willie willy wog wuss yid zoophil`);

/** These are bad wherever they stand in a word. */
const ANYWHERE = toWords(`
asshole arsehole bastard bitch bugger cunt fuck kaffir murder nazi nigg orgasm penis porn sex shit slut sodom vagina whore`);

/** Whether nobody wants to read it from an opponent whom we play. People may lay it: it is a word. */
export const isUnwanted = (word: string) =>
  UNWANTED.has(word) ||
  STEMS.some((stem) => word.startsWith(stem)) ||
  ANYWHERE.some((part) => word.includes(part));
