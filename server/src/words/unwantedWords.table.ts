const toWords = (text: string) => text.trim().split(/\s+/);

const UNWANTED = new Set(
  toWords(`
abo abort aborted abortion abortions abos anal anus anuses arse arses ass asses balls bastard bastards bimbo bimbos bimboes bloody
boob boobs boody boner boners bugger buggers bum bums butt butts cancer cancers chink chinks clit clits cock cocks coon coons
corpse corpses crap craps crappy crapped cripple crippled cripples cum cums dago dagos dagoes damn damned damns darkie darkies
darky dick dicks dickhead dickheads dike dikes dildo dildos dong dongs dyke dykes erotic erotica fag fags faggot faggots fart
farts farted farting fatso fatsos fatties fatty feces faeces gay gays genital genitals genocide genocides gook gooks gringo
gringos gypsy gypsies gyp gyps halfbreed hell ho homo homos honkie honkies honky hooker hookers horny hos hussy idiot idiots
incest injun jap japs jew jews jewed jism jizz kaffir kaffirs kill killed killer killers killing kills kraut krauts lesbian
lesbians lesbo lesbos lezzie lezzies loony lust lynch lynched lynches mick micks midget midgets mongol mongols moron morons
mulatto mulattos mulattoes murder murdered murderer murders nazi nazis negress negro negroes nipple nipples nude nudes nympho
nymphos obese obesity orgasm orgasms orgies orgy paddy pansy pansies pee peed pees pecker peckers penis penises pimp pimps piss
pissed pisses pissing pom pommy pommie pommies poo poos poof poofs poofter poofters popery papist papists porn porno prick pricks
pube pubes pubic pussy pussies queer queers rectum redskin redskins retard retards retarded savage savages scrotum semen sex sexes
sexed sexy shag shags shagged skank skanks slag slags slave slaves slut sluts slutty smut snatch sod sods sperm sperms spastic
spastics spaz spic spics spick spicks spook spooks squaw squaws suck sucks suicide suicides tart tarts testes testicle testicles
tit tits titties titty tosser tossers tramp tramps tranny trannies turd turds urine vagina vaginas vaginal vulva vulvas wank wanks
wanker wankers wench wenches wetback wetbacks whitey whities willies wog wogs wop wops yid yids`),
);

/** Every word that begins like one of these is as bad. */
const STEMS = toWords(`
bitch blowjob bollock cocksuck cunt cunnil ejaculat erotic fellat fuck gangbang goddam jerkoff kike masturbat molest motherf nigger
nigga paedoph pedophil pederast phallus pickaninn prostitut rape raping rapist shit sodom transvest twat whore`);

/** Whether nobody wants to read it from an opponent whom we play. People may lay it: it is a word. */
export const isUnwanted = (word: string) => UNWANTED.has(word) || STEMS.some((stem) => word.startsWith(stem));
