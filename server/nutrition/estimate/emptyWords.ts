/** They say neither what it was nor how much. In a name they count: a boiled egg is known as one. */
const SAYING_NOTHING = {
  grammar: `rest haath hath nothing anything something time the of some my i i'm had have having for from at
    about around approx approximately roughly just only also each is was it me we our etc x per am free ka se
    ne ko par pe sa si sirf bas bhi hi abhi bhar tha thi hai main humne maine mein he she they you your mine
    his her this that these those there them us someone i've i'd been be were are as too again still so if mera
    meri mere hum ta but than such both all any every other others their its myself himself herself themselves
    yourself who whom whose which what where how why did does doing done would could should may might must
    shall will won't wouldn't can't cant i'll we'd we've they'd more most much many enough entire either
    neither nor yet even ever once between into onto upto up down off out through within beside besides using
    via wohi wahi wahan yahan vahi kahin kuch kuchh sab sabhi saara saari apna apni apne unka unki unke hamara
    hamari hamare tera teri jo jaise jaisa jaisi waisa waise iske uske isme usme jisme andar upar neeche saamne
    paas lekin kyunki kyonki kyuki isliye agar karib kareeb lagbhag kaafi kafi bilkul ekdum khud raha rahi rahe
    gaya gayi gaye diya diye di hota hoti hote hona ho hoon hu hain an' that'll he'd she'd who's ain't gonna
    wanna gotta whichever whenever wherever everything anyone someone's noone everywhere somewhere elsewhere
    least fewer lesser hence thus amongst among against towards toward beyond across upon unto`,
  /** While somebody thinks of what comes next. */
  pausing: `because since while when went came going enjoyed craving hungry bohot bahot bahut bhook bhookh lagi
    liye um umm ummm uh uhh uhm hm hmm hmmm mm ah ahh oh ohh er erm ok okay well like actually basically yeah
    yea yes yep hey hello please maybe perhaps probably possibly guess think thought know knew sort kind kinda
    sorta let lemme see toh to haan han accha achha acha matlab yaar woh wo yeh ye ji wait sorry oops arre arey
    arrey re na naa haina bro dude man anyway anyways honestly literally seriously obviously definitely
    certainly surely sure really very super pretty quite believe remember suppose mean say said says telling
    btw lol haha thanks thank fine alright right cool exactly precisely almost nearly somewhat rather shayad
    pakka sach yaad pata bolo suno dekho chalo`,
  eating: `khaaya khaayi khaaye khali khaali peeli pili pee peeya banayi banaye banwaya mangwaya mangaya ate
    eat eats eaten eating took take taken taking drank drink drinking drunk food foods meal khana khaya khayi
    khai piya liya li lia ordered order ordering got get getting grabbed grab finished finish bought buy tried
    try trying brought logged log add added adding note kha pi kiya kheyechi khelam kheyechilam saptten sapten
    saapten gobbled munched munching snacked snacking nibbled binged binge devoured sipped sipping tasted taste
    ended started began managed decided picked pick chose used use consumed consume swallowed gulped stuffing
    indulged treated treat cheat diet dieting dish dishes item items course khaane khane peene peeyi peekar
    khake khakar khaake leke lekar lete leli le lo khaenge khaunga sapta sapitten saptom saptam sapdu kudichen
    kudicha kudichom tinnanu tinna tinnen thinna tagina thindhe thinde tindi kazhichu kazhicha kudichu
    kheyechhi khelum kheyecho khailo khadhu khadha khaadhu khalla khalle khalli pyaylo pyalo ghetla ghetle
    jevan jevlo jevlay`,
  /** What has become of it since it was cooked. */
  kept: `karke dalke daalke lagake banake heated reheated reheat microwaved warmed leftover leftovers bachi
    bacha bache bachaa hui hua hue baasi basi remaining packed parcel takeaway takeout delivered delivery
    fridge freezer oven microwave stove airfryer airfried air fryer online app straight direct directly ready
    instant prepared prepare preparing cooking cook cooks bana bani bane banakar dala daala dale daale dalkar
    daalkar milake milakar mila mili mile laga lagaya lagaakar lagakar ubaal ubal pakaya pakayi pakaaya`,
  fasting: `fast fasting vrat upvas upwas upvaas ekadashi navratri iftar sehri suhoor roza ramzan ramadan karva
    karwa chauth shivratri sawan somvar mangalvar guruvar shanivar`,
  time: `midnight weekend week monday tuesday wednesday thursday friday saturday sunday hour hours minute
    minutes later afterwards after before during post pre day days daily late early time today tonight
    yesterday last earlier now pehle sone morning mornings noon afternoon evening evenings night nights bed
    bedtime breakfast brekfast breakfst brekkie brunch lunch teatime teabreak break supper dinner snack snacks
    tiffin aaj kal subah dopahar dupahar dopehar shaam sham raat raatko din nashta nashte nasta naashta naashte
    first second finally soon quickly usually always often sometimes mostly generally month monthly year next
    tomorrow innaiku innikku kaalaila kalaila madhyanam madhiyam rathri iravu ivattu ratri ratre sakali sakal
    dupari sandhyakali savare bapore sanje aajke sokale dupure bikele rate shokale weekends weekday weekdays
    weekly nightly hourly mid midday midweek forenoon dawn dusk sunrise sunset fortnight january february april
    june july august september october november december parso narso roz rozana roj roju hamesha kabhi kabhie
    jaldi der deri turant tabhi jabhi pichle pichli agle agli mahine saturdays sundays mondays ish`,
  occasion: `bday birthday birthdays bdays anniversary function ceremony celebration celebrations celebrate
    celebrating festival pooja puja pujo havan diwali deepavali holi eid rakhi dussehra durga ganesh ganpati
    chaturthi chavithi vinayaka vinayagar varalakshmi vishu ugadi bihu navaratri ayudha saraswati lakshmi
    shivaratri ramnavami hanuman jayanti purnima amavasya chhath teej hartalika padwa onam janmashtami ashtami
    navami lohri baisakhi sankranti christmas newyear reception engagement sangeet mehendi farewell
    housewarming kitty picnic trip trek travel travelling traveling journey holiday holidays vacation movie
    film match cricket game tv series show meeting meetings call calls class classes exam exams shift duty
    drive jog practice training session yoga`,
  people: `mummy mum mom mother maa papa dad father wife husband friend friends sister brother didi bhaiya
    aunty auntie uncle grandma grandmother grandpa nani dadi son daughter kid kids family colleague colleagues
    roommate roommates flatmate flatmates roomie roomies neighbour neighbours neighbor neighbors maid cousin
    cousins guest guests boss client clients team everyone everybody anybody somebody nobody people person guys
    girl girls boy boys baby child children parents inlaws in-laws saas sasur bhabhi bhabi chacha chachi mama
    mami mausi bua tai ajji ajja aaji aajoba thatha paati amma appa ammi abbu abba baba aai ammachi chechi akka
    thambi bhai behen biwi pati beta beti dost doston dadaji nanaji vendor boyfriend girlfriend gf bf hubby
    wifey fiance fiancee partner buddy buddies pal pals mate mates bestie crush grandfather grandparents
    grandson granddaughter grandkids nephew niece aunt aunts uncles siblings sibling twin twins toddler infant
    teenager adults adult elder elders senior seniors junior juniors sir madam maam ladies gentlemen ladka
    ladki bachche bachcho bachchon baccha bachcha bete betiyan bahu bahus jamai damad nanad devar jeth jethani
    devrani bhanja bhanji bhatija bhatiji pota poti nati natin dada dadu thakuma thakurma didima dida dadubhai
    mashi pishi kaka kaki kaku jethu boudi bouma atya aatya aji vahini mavshi moushi ammamma ammumma muthachan
    thathaiah nanna nanamma babai athai athamma mamaiya chithi chithappa periyamma periappa anni nanban tozhan sneha snehit akkaiah bhava husbands wives folks gang squad crew club group committee`,
  place: `way cart stand raste near nearby outside inside stall stalls shop shops market mall station train
    flight plane airport bus car auto cab taxi metro road corner place places top college school hospital home
    homemade house ghar gharka office work desk canteen cafeteria mess hostel pg hotel resort restaurant
    restaurants dhaba dhabha cafe bakery party wedding shaadi temple mandir masjid gurudwara gurdwara church
    street roadside streetside footpath tapri thela thele thelewala rehdi redi bandi gaadi gaddi truck highway
    beach park garden library theatre theater cinema lounge pub workout gym tuition city town village gaon
    native abroad bahar baahar counter table floor lobby balcony terrace kitchen veetla veetula veettil veedu
    intlo maneli barite gharat gharche ghore dukaan dokan hotelil shopil pantry drawer shelf dining rooftop
    garage veranda courtyard backyard lawn pavement sidewalk crossroads junction underpass toll petrol pump
    carnival fair exhibition conference seminar workshop court bank salon parlour parlor spa clinic ward
    pharmacy museum zoo fort palace monument lake river beachside seaside hilltop hills hill mountain mountains
    forest farm farmhouse fields field playground stadium arena auditorium multiplex supermarket hypermarket
    grocery groceries vending machine kiosk foodcourt eatery eateries joint joints outlet outlets chain
    franchise bistro diner brewery expressway national state district nagar bhavan bhawan bhojanalaya nivas
    sagar vilas residency grand royal plaza central executive`,
  origin: `style desi indian organic lucknowi awadhi hyderabadi kolkata punjabi bengali gujarati rajasthani
    goan kashmiri chettinad kerala malabar andhra mughlai amritsari banarasi indori malvani bihari assamese
    odia marathi maharashtrian konkani sindhi parsi delhi bombay mumbai chinese schezwan szechuan italian
    mexican bikaneri jodhpuri jaipuri kathiawadi surti kutchi nagpuri puneri mangalorean mangalore udupi coorgi
    telangana tamil telugu kannada malayali marwari pahadi garhwali kumaoni himachali nepali tibetan naga
    manipuri khasi mizo sikkimese bangalore bengaluru chennai madras madurai thalassery kozhikode calicut kochi
    cochin pune surat ahmedabad agra mathura varanasi patna ranchi bhopal indore nagpur continental thai korean
    japanese american lebanese arabic arabian european local north south northern southern eastern western
    amritsar ludhiana jalandhar chandigarh jaipur jodhpur udaipur bikaner lucknow kanpur allahabad prayagraj
    banaras hyderabad secunderabad vizag vijayawada guntur nellore tirupati warangal mysuru hubli dharwad
    belgaum goa trivandrum kottayam alleppey thrissur coimbatore salem trichy tanjore kumbakonam dindigul
    cuttack bhubaneswar guwahati shillong imphal kohima aizawl agartala gangtok darjeeling siliguri dehradun
    haridwar rishikesh nainital shimla manali srinagar jammu leh ladakh gurgaon noida nashik kolhapur satara
    ratnagiri thane rajkot vadodara baroda bhavnagar gwalior jabalpur ujjain raipur dhanbad jamshedpur regional
    traditional authentic typical`,
  state: `tall sliced diced grated mashed shredded sticks scrambled made cooked raw kachcha kaccha chopped cut
    peeled soaked fresh freshly ripe served topped side hot warm garam garma cold chilled iced thanda thandi
    taza tazaa overripe frozen thawed uncut smoked wilted crushed beaten whipped drained rinsed strained toasty`,
  way: `ma by service laws halwai pepper chilli chilly chili maar maarke mash store stores thrown cabin ajmer cone cones crust burst grill seasonal plain simple normal regular medium special mixed mix veg vegetable eggless
    boiled boild steamed roasted toasted grilled baked fried sauteed saute stuffed tawa dum masala achari shahi
    hariyali tadka tarka baghar puree triple peri cheesy creamy gravy dry thick thin soft quick crispy karari
    karare kurkuri usual routine basic standard average classic original ones size sized sizes weight type
    types variety version flavour flavoured flavor flavored quality quantity amount number count portioned
    wrapped layered tetra disposable paper steel plastic`,
  taste: `kesar saffron elaichi cardamom vanilla spicy mild sweet salted unsalted tasty yummy nice extra
    healthy unhealthy light heavy delicious awesome amazing great best better perfect excellent lovely bland
    oily greasy rich filling fancy favourite favorite badhiya mast swadisht zabardast lajawab teekha tikha
    teekhi tikhi feeka feeki kadak romba semma bhalo khub khoob chaan chhan saras`,
  feeling: `felt feel feeling tired sick fever cough headache periods stressed lazy busy bored happy sad mood
    pet mann stomach tummy appetite cravings thirsty sleepy starving starved famished bloated gassy gas acidity
    headachy nauseous dizzy nervous anxious excited exhausted tempted guilty regret regretted satisfied
    satisfying craved crave lethargic energetic hunger thirst upset angry emotional lonely hangover hungover
    comfort comforting soothing therapy mental`,
  doing: `go goes gone come coming saw seen seeing look looked looking need needed needs called seem seemed
    seems help helped talk talked talking turn turned turning hear heard move moved moving live lives living
    happen happened happens sit sat sitting stood standing stay stayed staying meet met puts keep keeping bring
    brings send sent sending returned returning reach reached reaching pass passed passing stop stopped
    stopping start starting open opened close closed closing waited waiting wake woke woken sleep slept
    sleeping play played playing read reading write writing wrote study studied studying worked working plan
    planned planning prefer preferred hope hoped hoping love loved loves loving liked likes hate hated pay paid
    paying cost costs spend sell sold selling offer offered offering receive received serve serving given gift
    gifted visit visited visiting visitors invite invited inviting host hosted hosting join joined care careful
    worry worried tries force forced allow allowed insist insisted ask asked asking promise promised surprise
    surprised remind reminded forget forgot forgotten counted counting measure measured measuring weigh weighed
    weighing check checked checking update updated correct corrected replace replaced replacing substitute swap
    swapped swapping include included including contain contained containing depend depends continue continued
    resume starve nap napped napping shower showered bathed bathing dress dressed cleaned cleaning wash washed
    washing shopped shopping drove driven ride riding rode fly flew flying flown land landed packing unpack
    unpacked carry carried carrying catch caught find found finding get's hold held hurry hurried rush rushed
    rushing leave leaving arrive arrived arriving stream streaming chat chatted chatting gossip texted texting
    typing chatter enjoy enjoys relish relished relishing savour savoured slurp slurped lick licked chew chewed
    chewing crunch crunched wolfed polished demolished downed chugged gulp inhaled scarfed feasted feast
    feasting grazed grazing pigged hogged gorged attacked hit smashed scooped loaded piled stacked squeeze
    squeezed pour poured pouring stir stirred stirring blend blended blending whisk whisked knead kneaded steam
    steaming boil boiling simmer simmered frying roasting bake baking toasting grilling cooled cooling chill
    chilling freeze freezing melt melted melting marinate marinated marinating ferment fermented seasoned
    seasoning tempered tempering`,
  describing: `bad worse old hard easy different same similar certain several various own complete proper
    properly real general common rare rarely unusual random sudden suddenly immediate immediately slow slowly
    recent recently current currently past present future short long high strong weak clean dirty clear lucky
    unlucky empty nicely badly poorly barely hardly mainly partly totally completely entirely fully absolutely
    simply merely normally typically occasionally frequently regularly randomly unfortunately fortunately
    luckily sadly happily apparently supposedly technically practically essentially especially particularly
    specifically separately together alone altogether otherwise therefore however though although whereas
    unless whether despite estimated estimate guessed guessing assume assuming assumed awful terrible horrible
    disgusting pathetic okayish decent mediocre superb outstanding fantastic fabulous wonderful incredible
    divine heavenly mouthwatering scrumptious flavourful flavorful aromatic fragrant tangy bitter salty
    sweetish spiced hotter colder warmer crunchy chewy gooey moist mushy soggy tender juicy flaky fluffy smooth
    silky lumpy runny sticky stringy slimy watery diluted concentrated pure natural artificial synthetic
    processed refined unrefined wholesome wholegrain nutritious nourishing fatty lean skinny chunky hearty
    petite giant massive gigantic enormous mega ultra maxi midi generous stingy modest moderate measly
    unlimited limited endless bottomless complimentary expensive cheap pricey affordable branded imported
    foreign exotic homestyle homely readymade premade handmade`,
  things: `thing things stuff parts set middle front back end beginning edge line row level point reason
    problem issue idea example case fact question answer news phone mobile laptop computer video music song
    book money price bill deal discount coupon menu token queue tables chair seat window door building
    apartment society complex hall lift stairs lane area colony sector block signal bridge crossing platform
    coach berth ticket driver conductor pilot bag bags basket container containers tupperware foil napkin
    tissue fork knife hand hands mouth tongue tooth teeth throat head body skin aluminium ceramic glassware
    saucer lid wrapper label nutrition facts info information chart tracker diary list notes calculator target
    goal goals limit budget quota percent percentage ratio macro macros carbs fats fibre fiber vitamins vitamin
    supplement supplements tablet tablets capsule capsules pill pills medicine medicines dosage metformin
    insulin bp thyroid diabetes cholesterol pregnancy report tests scan blood pressure`,
  weather: `rain raining rainy rains rained monsoon winter summer season sunny sun humid heat windy snow
    snowing`,
  jobs: `doctor dentist nurse dietitian nutritionist trainer teacher principal student students manager officer
    guard chef baker owner seller hawker bhaiyaji uncleji auntyji landlord landlady tenant`,
  hindi: `wapas vapas aaya aayi aaye aati jaate jaati jaata jaake jakar aakar aake bheja bheji bheje mangayi
    khaye khayee khaayee banwayi baaki baki zara jara halka halki halke bhari pakki kacchi purana purani naya
    nayi naye alag wagairah wagera vagera vagairah etcetera dono teeno charo milke milkar hafte hafta mahina
    saal tyohar tyohaar mela mele bazaar bazar dukan gali nukkad chauraha chowk sadak gaav sheher mohalla
    padosi padosan mehmaan rishtedar shadi barat baraat mehfil daawat dawat nyota kaam karna karne karta karti
    karte kiye safar gadi ruk ruke bhagwan arti bhajan kirtan satsang paath katha nahane nahake uthke uthkar
    sokar soke jagkar kya kyaa kaise kaisa kaisi kitna kitni kitne kaun kaunsa kab kahan kaha kidhar udhar
    idher udher wahaan yahaan aise aisa aisi isi usi iska iski usne isne unhone inhone unhe inhe ise mujhe
    mujhko mujhse tujhe tumhe tumne aapne aap aapka aapki tum tu hame hamein humko humein sakta sakti sakte
    chahiye chahie padta pada padi pade lagta lagti lagte tak sabse wajah vajah asli nakli sahi galat theek
    thik theekthaak jitna jitni utna utni dheere dhire aaram masti maza mazaa mazedaar mazedar majedar chatpata
    chatpati chatpate pasand khush dukhi pareshan thaka thaki bhookha bhookhi pyaasa pyaas garmi sardi barish
    baarish dhoop thandak mausam bimar bimari tabiyat tabyat dawai dawa goli dino raatein phat phataphat jhat
    jhatpat chupke chori marzi khatam khtm shuru band khula khuli bhej kharida khareeda kharidi khareedi rakha
    rakhe uthaya uthai nikala nikali bhara bhare gharwale gharwali sasural maike mayke`,
  courses: `combo starter starters appetizer appetiser appetizers appetisers mains dessert desserts nasto
    nashto naasto nastha palaharam tiffins chotahazri jalpan jalpaan jolkhabar jolkhabaar bhojan bhojanam
    bhojana khabar khabaar topping toppings garnish garnished sprinkled sprinkle drizzle drizzled dipped
    dipping dunked smeared tossed rolled folded assorted batch batches bite bites sip sips mouthful morsel
    nibble nibbles refill refills`,
  sport: `gyming badminton tennis football volleyball basketball hockey kabaddi swim swimming swam pool cycle
    cycling cycled bike biking hike hiked hiking hike's trekking skating dance dancing zumba pilates aerobics
    crossfit pushups situps squats planks cardio weights lifting lifted treadmill sprint jogging jogged
    stretching meditation pranayama surya namaskar sets reps marathon race tournament`,
  makers: `amul haldiram haldirams bikaji bikanervala britannia nestle nandini aavin patanjali mtr mccain knorr
    kissan dabur cadbury swiggy zomato blinkit zepto dominos mcdonalds mcdonald mcd kfc subway starbucks ccd
    chaayos`,
  /** They would sound like a food: gur, rum, mutter. */
  likeFood: `good room till kar banaya deep magar tell`,
};

export const EMPTY_WORDS = new Set(Object.values(SAYING_NOTHING).flatMap((words) => words.split(/\s+/)));

/** Where they stand, no place is told any longer: "at night". */
export const TIMES = new Set(SAYING_NOTHING.time.split(/\s+/));
