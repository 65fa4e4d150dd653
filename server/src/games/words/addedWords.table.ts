/** Words that people use every day, and that the lists lack. */
export const ADDED_WORDS = `
abs acai acais admin admins airgun app aww backflip backflips bestie besties bingos biscotti biscotto blings blockchain
blockchains bot boulderer boulderers bouldering bro bros burpee burpees capoeira capoeiras carb cardios cert chatbot
chatbots chia chias chillax chillaxed chillaxes chillaxing chinup chinups chiro chiros clickbait codec codecs cooldown
cooldowns covid crypto cryptos cyber dataset datasets deadlift deadlifted deadlifting deadlifts delt delts diss
disses dodgeball dodgeballs donut donuts dropdown dropdowns duathlete duathletes duathlon duathlons ebike ebikes ebook
ebooks ellipticals esport esports eww facemask facemasks fav favs flus foosball foosballs frappe gelati gelato gelatos
gif gifs glute glutes goji gojis guac guacs hackathon hackathons haha hammies homeschooled hotdog hotdogs hotspot
hotspots houmous hoverboard hoverboards influencer influencers intro jacuzzis jammies jetlag jetlagged jpeg jpegs
judos kales keto kettlebell kettlebells kickboxer kickboxers kneepads kombucha kombuchas lat leaderboard leaderboards
livestream livestreamed livestreaming livestreams lockdown lockdowns lol lols lycra lycras macchiato macchiatos mangos
mani manis max mayos mic mocktail mocktails momma mommas nano nanos netballs oatmeals offline onesie onesies
paddleboards padel padels paleo paleos panini paninis pedi pedis pickleball pickleballs pilates polos
popcorns pullup pullups pushup pushups rec recs situp situps soleus soleuses stat staycation staycations subfolder
subfolders sudoku sudokus sumos superfood superfoods superset supersets tabata tabatas tada tankini tankinis tech
tofus tricep tweens ultramarathon ultramarathons unfollow unfollowed unfollowing unfollows uni vax vaxes vaxxed
vaxxing vibed vibing vid vids vlog vlogged vlogger vloggers vlogging vlogs wakeboard wakeboarder wakeboarders
wakeboarding wakeboards warmup warmups wearables wellbeing wifi wifis woohoo yay yays yogas zen zens zumba zumbas zzz`
  .trim()
  .split(/\s+/);
