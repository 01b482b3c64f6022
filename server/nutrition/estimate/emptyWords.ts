const listed = (words: string) => words.trim().split(/\s+/);

/** They tell when it was eaten. Where they stand, no place is told any longer: "at night". */
export const TIMES = new Set(
  listed(`
    aaj aajke after afternoon afterwards agle agli aj always april august bapore bed bedtime before bikele
    break breakfast breakfst brekfast brekkie brunch daily dawn day days december der deri din dinner
    dopahar dopaher dopehar dopeher dopehr dophar dupahar dupari dupure during dusk earlier early evening
    evenings evng february finally first forenoon fortnight friday generally hamesha hour hourly hours
    innaiku innikku iravu ish ivattu jabhi jaldi january july june kaalaila kabhi kabhie kal kalaila last
    late later lunch madhiyam madhyanam mahine mid midday midnight midweek minute minutes monday mondays
    month monthly morning mornings mostly mrng naashta naashte narso nashta nashte nasta next night
    nightly nights nite noon november now october often pahle parso pehle pichle pichli post pre quickly
    raat raatko rat rate rathri ratko ratre ratri roj roju roz rozana saam sakal sakali sandhyakali sanje
    saturday saturdays savare savere sawere second september shaam sham shokale shyam snack snacks sokale
    sometimes sone soon subah sunday sundays sunrise sunset supper tabhi teabreak teatime thursday tiffin
    time today tomorrow tonight tuesday turant usually wednesday week weekday weekdays weekend weekends
    weekly year yesterday
  `),
);

/**
 * They say neither what it was nor how much, and some would sound like a food: "good" like gur, "room" like rum. In a name they
 * count: a boiled egg is known as one. Each letter begins a line, so that a new word moves few others.
 */
export const EMPTY_WORDS = new Set([
  ...TIMES,
  ...listed(`
    aai aaji aajoba aakar aake aap aapka aapki aapne aaram aati aatya aavin aaya aaye aayi abba abbu abhi
    about abroad absolutely accha acha achari achha acidity across actually add added adding adult adults
    aerobics affordable again against agar agartala agra ah ahh ahmedabad ain't air airfried airfryer
    airport aisa aise aisi aizawl aji ajja ajji ajmer akka akkaiah alag all allahabad alleppey allow
    allowed almost alone alright also although altogether aluminium am amavasya amazing american amma
    ammachi ammamma ammi ammumma among amongst amount amritsar amritsari amul an' andar andhra angry anni
    anniversary answer anxious any anybody anyone anything anyway anyways apartment apna apne apni app
    appa apparently appetiser appetisers appetite appetizer appetizers approx approximately arabian arabic
    are area arena arey aromatic around arre arrey arrive arrived arriving arti artificial as ashtami ask
    asked asking asli assamese assorted assume assumed assuming at ate athai athamma attacked atya
    auditorium aunt auntie aunts aunty auntyji authentic auto average awadhi awesome awful ayudha
    baahar baaki baarish baasi baba babai baby baccha bacha bachaa bachcha bachche bachcho bachchon bache
    bachi back backyard bad badhiya badly badminton bag baghar bags bahar bahot bahu bahus bahut baisakhi
    bake baked baker bakery baki baking balcony bana banakar banake banaras banarasi banaya banaye banayi
    band bandi bane bangalore bani bank banwaya banwayi baraat barat barely barish barite baroda bas basi
    basic basically basket basketball batch batches bathed bathing bazaar bazar bday bdays be beach
    beachside beaten because been began beginning behen belgaum believe bengali bengaluru berth beside
    besides best bestie beta bete beti betiyan better between beyond bf bhabhi bhabi bhagwan bhai bhaiya
    bhaiyaji bhajan bhalo bhanja bhanji bhar bhara bhare bhari bharke bhatija bhatiji bhava bhavan
    bhavnagar bhawan bhej bheja bheje bheji bhi bhojan bhojana bhojanalaya bhojanam bhook bhookh bhookha
    bhookhi bhopal bhubaneswar bhuk bhukh bihari bihu bikaji bikaner bikaneri bikanervala bike biking
    bilkul bill bimar bimari binge binged birthday birthdays bistro bite bites bitter biwi bland blend
    blended blending blinkit bloated block blood body bohot boil boild boiled boiling bolo bombay book
    bored boss both bottomless boudi bought bouma boy boyfriend boys bp branded brewery bridge bring
    brings britannia bro brother brought bs btw bua buddies buddy budget building burst bus busy but buy
    by
    cab cabin cadbury cafe cafeteria calculator calicut call called calls came can't cant canteen cantin
    capsule capsules car carbs cardamom cardio care careful carnival carried carry carrying cart case
    catch caught ccd celebrate celebrating celebration celebrations central ceramic ceremony certain
    certainly chaan chaayos chacha chachi chahie chahiye chain chair chalo chandigarh charo chart chat
    chatpata chatpate chatpati chatted chatter chatting chaturthi chauraha chauth chavithi cheap cheat
    chechi check checked checking cheesy chef chennai chettinad chew chewed chewing chewy chhan chhath
    child children chili chill chilled chilli chilling chilly chinese chithappa chithi cholesterol chopped
    chori chose chotahazri chowk christmas chugged chunky chupke church cinema city class classes classic
    clean cleaned cleaning clear clg client clients clinic close closed closing club coach cochin
    coimbatore cold colder colleague colleagues college colony combo come comfort comforting coming
    committee common complete completely complex complimentary computer concentrated conductor cone cones
    conference consume consumed contain contained container containers containing continental continue
    continued cook cooked cooking cooks cool cooled cooling coorgi corner correct corrected cost costs
    cough could count counted counter counting coupon course court courtyard cousin cousins crave craved
    craving cravings creamy crew cricket crispy crossfit crossing crossroads crunch crunched crunchy crush
    crushed crust current currently cut cuttack cycle cycled cycling
    daala daale daalkar daalke daawat dabur dad dada dadaji dadi dadu dadubhai dala dale dalkar dalke
    damad dance dancing darjeeling daughter dawa dawai dawat deal decent decided deep deepavali definitely
    dehradun dekho delhi delicious delivered delivery demolished dentist depend depends desi desk despite
    dessert desserts devar devoured devrani dhaba dhabha dhanbad dharwad dheere dhire dhoop di diabetes
    diary diced did dida didi didima diet dieting dietitian different diluted dindigul diner dining dino
    dipped dipping direct directly dirty discount disgusting dish dishes disposable district divine diwali
    diya diye dizzy doctor does doing dokan dominos done dono door dosage dost doston down downed drained
    drank drawer dress dressed drink drinking drive driven driver drizzle drizzled drove drunk dry dude
    dukaan dukan dukhi dum dunked durga dussehra duty
    each eastern easy eat eaten eateries eatery eating eats edge eggless eid either ekadashi ekdum elachi
    elaichi elder elders elsewhere emotional empty end ended endless energetic engagement enjoy enjoyed
    enjoys enormous enough entire entirely er erm especially essentially estimate estimated etc etcetera
    european even ever every everybody everyone everything everywhere exactly exam example exams excellent
    excited executive exhausted exhibition exotic expensive expressway extra
    fabulous fact facts fair family famished fancy fantastic farewell farm farmhouse fast fasting father
    fats fatty favorite favourite feast feasted feasting feeka feeki feel feeling felt ferment fermented
    festival fever fewer fiance fiancee fiber fibre field fields filling film find finding fine finish
    finished flaky flatmate flatmates flavor flavored flavorful flavour flavoured flavourful flew flight
    floor flown fluffy fly flying foil folded folks food foodcourt foods football footpath for force
    forced foreign forest forget forgot forgotten fork fort fortunately found fragrant franchise free
    freeze freezer freezing frequently fresh freshly fridge fried friend friends frnd frnds from front
    frozen fryer frying fully function future
    gaadi gaav gaddi gadi galat gali game ganesh gang gangtok ganpati gaon garage garam garden garhwali
    garma garmi garnish garnished gas gassy gaya gaye gayi general generous gentlemen get get's getting gf
    ghar gharat gharche gharka gharwale gharwali ghetla ghetle ghore ghr giant gift gifted gigantic girl
    girlfriend girls given glassware go goa goal goals goan gobbled goes going goli gone gonna good gooey
    gorged gossip got gotta grab grabbed grand granddaughter grandfather grandkids grandma grandmother
    grandpa grandparents grandson grated gravy grazed grazing greasy great grill grilled grilling
    groceries grocery group guard guess guessed guessing guest guests guilty gujarati gulp gulped guntur
    gurdwara gurgaon gurudwara guruvar guwahati guys gwalior gya gyi gym gyming
    haan haath had hafta hafte haha hai hain haina haldiram haldirams halka halke halki hall halwai hamara
    hamare hamari hame hamein hamne han hand handmade hands hangover hanuman happen happened happens
    happily happy hard hardly haridwar hariyali hartalika hate hated hath havan have having hawker he he'd
    head headache headachy healthy hear heard hearty heat heated heavenly heavy held hello help helped
    hence her herself hey hi high highway hike hike's hiked hiking hill hills hilltop himachali himself
    his hit hm hmm hmmm ho hockey hogged hold holi holiday holidays home homely homemade homestyle hona
    honestly hoon hope hoped hoping horrible hospital host hosted hostel hosting hot hota hote hotel
    hotelil hoti hotter house housewarming how however hu hua hubby hubli hue hui hum humein humid humko
    humne hunger hungover hungry hurried hurry husband husbands hyderabad hyderabadi hypermarket
    i i'd i'll i'm i've iced idea idher if iftar ilaichi immediate immediately imphal imported in-laws
    include included including incredible indian indore indori indulged infant info information inhaled
    inhe inhone inlaws inside insist insisted instant insulin intlo into invite invited inviting is ise
    isi iska iske iski isliye isme isne issue it italian item items its
    jaake jaata jaate jaati jabalpur jagkar jaipur jaipuri jaisa jaise jaisi jakar jalandhar jalpaan
    jalpan jamai jammu jamshedpur janmashtami japanese jara jayanti jeth jethani jethu jevan jevlay jevlo
    jhat jhatpat ji jisme jitna jitni jo jodhpur jodhpuri jog jogged jogging join joined joint joints
    jolkhabaar jolkhabar journey juicy junction junior juniors just
    ka kaafi kaam kab kabaddi kaccha kacchi kachcha kadak kafi kaha kahan kahin kaisa kaise kaisi kaka
    kaki kaku kannada kanpur kar karare karari kareeb karib karke karna karne karta karte karti karva
    karwa kashmiri katha kathiawadi kaun kaunsa kazhicha kazhichu kch keep keeping kerala kesar keval
    kewal kfc kha khaa khaadhu khaake khaali khaana khaane khaaya khaaye khaayee khaayi khabaar khabar
    khadha khadhu khae khaenge khai khailo khakar khake khali khalla khalle khalli khana khane khareeda
    khareedi kharida kharidi khasi khatam khaunga khaya khaye khayee khayi khelam khelum kheyechhi
    kheyechi kheyechilam kheyecho khoob khtm khub khud khula khuli khush khya kid kidhar kids kind kinda
    kiosk kirtan kissan kitchen kitna kitne kitni kitty kiya kiye knead kneaded knew knife knorr know ko
    kochi kohima kolhapur kolkata konkani korean kottayam kozhikode kuch kuchh kudicha kudichen kudichom
    kudichu kumaoni kumbakonam kurkuri kutchi kya kyaa kyonki kyuki kyunki
    label ladakh ladies ladka ladki laga lagaakar lagakar lagake lagaya lagbhag lagi lagta lagte lagti
    laichi lajawab lake lakshmi land landed landlady landlord lane laptop lawn laws layered lazy le lean
    least leave leaving lebanese leftover leftovers leh lekar leke lekin leli lemme lesser let lete
    lethargic level li lia library lick licked lid lift lifted lifting light like liked likes limit
    limited line list literally live lives living liya liye lo loaded lobby local log logged lohri lol
    lonely long look looked looking lounge love loved lovely loves loving luckily lucknow lucknowi lucky
    ludhiana lumpy lyi
    ma maa maam maar maarke machine macro macros madam made madras madurai magar maharashtrian mahina maid
    maike main maine mainly mainne mains majedar malabar malayali mall malvani mama mamaiya mami man
    managed manager manali mandir maneli mangai mangalore mangalorean mangalvar mangaya mangayi mangwai
    mangwaya manipuri mann many marathi marathon marinate marinated marinating market marwari marzi masala
    mash mashed mashi masjid massive mast masti match mate mates mathura matlab mausam mausi mavshi maxi
    may maybe mayke maza mazaa mazedaar mazedar mccain mcd mcdonald mcdonalds me meal mean measly measure
    measured measuring medicine medicines mediocre meditation medium meet meeting meetings mega mehendi
    mehfil mehmaan mein meine mela mele melt melted melting mene mental menu mera mere merely meri mess
    met metformin metro mexican microwave microwaved middle midi might mila milakar milake mild mile mili
    milkar milke mine mix mixed mizo mm mne mobile moderate modest mohalla moist mom money monsoon
    monument mood more morsel most mother mountain mountains moushi mouth mouthful mouthwatering move
    moved movie moving mtr much mughlai mujhe mujhko mujhse multiplex mum mumbai mummy munched munching
    museum mushy music must muthachan my myself mysuru
    na naa naasto naga nagar nagpur nagpuri nahake nahane nainital nakli namaskar nanad nanaji nanamma
    nanban nandini nani nanna nap napkin napped napping nashik nashto nastha nasto nati natin national
    native natural nauseous navami navaratri navratri naya naye nayi ne near nearby nearly neeche need
    needed needs neighbor neighbors neighbour neighbours neither nellore nepali nephew nervous nestle news
    newyear nibble nibbled nibbles nice nicely niece nikala nikali nivas nobody noida noone nor normal
    normally north northern note notes nothing nourishing nukkad number nurse nutrition nutritionist
    nutritious nyota
    obviously occasionally odia of off offer offered offering office officer oh ohh oily ok okay okayish
    old onam once ones online only onto oops open opened order ordered ordering organic original other
    others otherwise our out outlet outlets outside outstanding oven overripe own owner
    paas paath paati packed packing pada pade padi padosan padosi padta padwa pahadi paid pakaaya pakaya
    pakayi pakka pakki pal palace palaharam pals pantry papa paper par parcel parents pareshan park parlor
    parlour parsi particularly partly partner parts party pasand pass passed passing past pata patanjali
    pathetic pati patna pavement pay paying pe pee peekar peeled peeli peena peene peeya peeyi people
    pepper per percent percentage perfect perhaps peri periappa periods periyamma person pet petite petrol
    pg pharmacy phat phataphat phone pi pick picked picnic pigged pilates piled pili pill pills pilot
    pishi piya place places plain plan plane planks planned planning plastic platform play played
    playground playing plaza please pls plz point polished pooja pool poorly portioned possibly pota poti
    pour poured pouring practically practice pranayama prayagraj precisely prefer preferred pregnancy
    premade prepare prepared preparing present pressure pretty price pricey principal probably problem
    processed promise promised proper properly pub puja pujo pump pune puneri punjabi purana purani pure
    puree purnima pushups puts pyaas pyaasa pyalo pyaylo
    quality quantity question queue quick quite quota
    raatein race raha rahe rahi rain rained raining rains rainy raipur rajasthani rajkot rakha rakhe rakhi
    ramadan ramnavami ramzan ranchi random randomly rare rarely raste rather ratio ratnagiri raw re reach
    reached reaching read reading ready readymade real really reason receive received recent recently
    reception redi refill refills refined regional regret regretted regular regularly rehdi reheat
    reheated relish relished relishing remaining remember remind reminded replace replaced replacing
    report reps residency resort rest restaurant restaurants resume returned returning rha rhe rhi rich
    ride riding right rinsed ripe rishikesh rishtedar river road roadside roasted roasting rode rolled
    romba rooftop room roomie roomies roommate roommates roughly round routine row royal roza ruk ruke
    runny rush rushed rushing
    sa saal saamne saapten saara saari saas sab sabhi sabse sach sad sadak sadly safar saffron sagar sahi
    said sakta sakte sakti salem salon salted salty same sangeet sankranti sapdu sapitten sapta saptam
    sapten saptom saptten saras saraswati sardi sasur sasural sat satara satisfied satisfying satsang
    satvik saucer saute sauteed savour savoured saw sawan say says scan scarfed schezwan school scooped
    scrambled scrumptious se seaside season seasonal seasoned seasoning seat sector secunderabad see
    seeing seem seemed seems seen sehri sell seller selling seminar semma send sending senior seniors sent
    separately series seriously serve served service serving session set sets several shaadi shadi shahi
    shall shanivar shayad she she'd sheher shelf shift shillong shimla shivaratri shivratri shop shopil
    shopped shopping shops short should show shower showered shredded shuru si sibling siblings sick side
    sidewalk signal sikkimese siliguri silky similar simmer simmered simple simply since sindhi sip sipped
    sipping sips sir sirf sister sit sitting situps size sized sizes skating skin skinny sleep sleeping
    sleepy slept sliced slimy slow slowly slurp slurped smashed smeared smoked smooth snacked snacking
    sneha snehit snow snowing so soaked society soft soggy sokar soke sold some somebody someone someone's
    something somewhat somewhere somvar son song soothing sorry sort sorta south southern spa special
    specifically spend spiced spicy sprinkle sprinkled sprint squad squats squeeze squeezed srinagar
    stacked stadium stairs stall stalls stand standard standing starbucks start started starter starters
    starting starve starved starving state station stay stayed staying steam steamed steaming steel sticks
    sticky still stingy stir stirred stirring stomach stood stop stopped stopping store stores stove
    straight strained stream streaming street streetside stressed stretching stringy strong student
    students studied study studying stuff stuffed stuffing style substitute subway such sudden suddenly
    suhoor summer sun sunny suno super superb supermarket supplement supplements suppose supposedly surat
    sure surely surprise surprised surti surya swadisht swallowed swam swap swapped swapping sweet
    sweetish swiggy swim swimming synthetic szechuan
    ta taaza tabiyat table tables tablet tablets tabyat tadka tagina tai tak take takeaway taken takeout
    taking talk talked talking tall tamil tangy tanjore tapri target tarka taste tasted tasty tawa taxi
    taza tazaa teacher team technically teej teekha teekhi teenager teeno teeth telangana tell telling
    telugu tempered tempering temple tempted tenant tender tennis tera teri terrace terrible tests testy
    tetra texted texting tha thai thaka thaki thakuma thakurma thalassery thambi than thanda thandak
    thandi thane thank thanks that that'll thatha thathaiah thawed the theater theatre theek theekthaak
    their thela thele thelewala them themselves therapy there therefore these they they'd thi thick thik
    thin thinde thindhe thing things think thinna thirst thirsty this those though thought thrissur throat
    through thrown thus thyroid tibetan ticket tiffins tifin tikha tikhi till tindi tinna tinnanu tinnen
    tired tirupati tissue to toasted toasting toasty todays toddler together toh token toll tongue too
    took tooth top topped topping toppings tossed totally tournament toward towards town tozhan tracker
    traditional train trainer training travel traveling travelling treadmill treat treated trek trekking
    trichy tried tries trip triple trivandrum truck try trying tu tuition tujhe tum tumhe tummy tumne
    tupperware turn turned turning tv twin twins tyohaar tyohar type types typical typically typing
    ubaal ubal udaipur udhar udher udupi ugadi uh uhh uhm ujjain ultra um umm ummm uncle uncleji uncles
    uncut underpass unfortunately unhe unhealthy unhone unka unke unki unless unlimited unlucky unpack
    unpacked unrefined unsalted unto unusual up upar update updated upon upset upto upvaas upvas upwas us
    use used usi uske usme usne usual uthai uthaya uthkar uthke utna utni
    vacation vadodara vagairah vagera vahi vahini vajah vanilla vapas varalakshmi varanasi variety various
    veedu veetla veettil veetula veg vegetable vending vendor veranda version very via video vijayawada
    vilas village vinayagar vinayaka vishu visit visited visiting visitors vitamin vitamins vizag
    volleyball vrat
    wagairah wagera wahaan wahan wahi waisa waise wait waited waiting wajah wake wanna wapas warangal ward
    warm warmed warmer was wash washed washing watery way we we'd we've weak wedding weigh weighed
    weighing weighs weight weights well went were western what when whenever where whereas wherever
    whether which whichever while whipped whisk whisked who who's wholegrain wholesome whom whose why wife
    wifey will wilted window windy winter within wives wo woh wohi woke woken wolfed won't wonderful work
    worked working workout workshop worried worry worse would wouldn't wrapped wrapper write writing wrote
    x
    yaad yaar yahaan yahan ye yea yeah yeh yep yes yet yoga you your yourself yummy
    zabardast zara zepto zomato zoo zumba
  `),
]);
