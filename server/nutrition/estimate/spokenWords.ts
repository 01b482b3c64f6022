import type { HouseholdUnit } from '../../content/foods/ingredient';

export type SpokenUnit =
  | HouseholdUnit
  | 'kg'
  | 'l'
  | 'spoon'
  | 'plate'
  | 'serving'
  | 'handful'
  | 'packet'
  | 'whole'
  | 'can'
  | 'peg'
  | 'shot';

export const listed = <Value>(lists: Record<string, Value>) =>
  new Map(Object.entries(lists).flatMap(([words, value]) => words.split(' ').map((word) => [word, value])));

export const UNIT_WORDS = listed<SpokenUnit>({
  'katori katoris katories katoriyan vati wati vatis kinnam': 'katori',
  'bowl bowls bowlful': 'bowl',
  'cup cups mug mugs pyala pyali kulhad kulhar kullad kulhads bhanr bhaar': 'cup',
  'glass glasses glas tumbler tumblers gilas gilaas gelas': 'glass',
  'tbsp tbsps tablespoon tablespoons tbs': 'tbsp',
  'spoon spoons spoonful spoonfuls chamach chammach chamcha chamche': 'spoon',
  'tsp tsps teaspoon teaspoons': 'tsp',
  'piece pieces pc pcs pcs. nos nag scoop scoops cube cubes square squares floret florets halves tukda tukde ball balls clove cloves inch sprig sprigs':
    'piece',
  'slice slices': 'slice',
  'g gm gms gram grams gr grm grms gramme': 'g',
  'kg kgs kilo kilos kilogram': 'kg',
  'ml mls': 'ml',
  'l lt ltr ltrs litre litres liter liters': 'l',
  'plate plates plateful thala box boxes dabba': 'plate',
  'serving servings portion portions helping helpings': 'serving',
  'full whole poora pura': 'whole',
  'handful handfuls mutthi muthi mutthibhar fistful': 'handful',
  'packet packets bar bars package packages pack packs pkt pkts pouch sachet bottle bottles carton': 'packet',
  'can cans tin tins pint pints': 'can',
  'peg pegs': 'peg',
  'shot shots': 'shot',
});

export const CALORIES = new Set('kcal kcals cal cals calorie calories'.split(' '));

export const SIZE_WORDS = listed<number>({
  'small chota choti chote chhota chhoti chhote mini little bit thoda thodi thode ektu konjam swalpa': 0.75,
  'big large larger bada badi bade huge jumbo': 1.3,
});

/** "Lauki ki sabzi" is a lauki sabzi, "chicken wali biryani" a chicken biryani. */
export const JOINERS = new Set('ka ki ke di da de nu ni chi che er wala wali wale vala vali vale'.split(' '));

/** What stands between two foods. */
export const BREAKS = new Set(
  `and n nd with wid in on over aur ar aar or plus te then followed along alongside saath sath sathe sobat tatha ani aani ane va
    mattu uske baad phir fir`.split(/\s+/),
);

export const WITHOUT = new Set('without no bina minus except'.split(' '));
export const LESS = new Set('less low kam'.split(' '));

/** What is done with energy besides eating it. */
export const SPENT = new Set(
  'burn burned burnt burning spent walk walked walking ran run running'.split(' '),
);

/** What stands behind them wasn't eaten, or nobody knows how much of it. */
export const NOT_EATEN = new Set(
  `not never didn't didnt don't dont wasn't wasnt couldn't couldnt left skip skipped skipping avoided refused
    gave give threw wanted want nahi nahin`.split(/\s+/),
);

/** Everyday words that sound like a food and are none: whatever they stand beside isn't known. */
export const NOT_FOOD = new Set(
  `choose share raise sheet gate marry needle anger zero weather wide gutkha change changes smile
    awake bits brand brands creating doses false goods lunches pulling putting raising softly streak
    tells waiter tune story min mins march gates sheets streaks bundle`.split(/\s+/),
);

/** They say neither what it was nor how much. In a name they count: a boiled egg is known as one. */
const SAYING_NOTHING = {
  grammar: `the of some my i i'm had have having for from at about around approx approximately roughly just only
    also each one's is was it me we our etc x per am free ka se ne ko par pe sa si sirf bas bhi hi abhi bhar tha
    thi hai main humne maine mein he she they you your mine his her this that these those there them us someone
    it's i've i'd been be were are as too again still so if he's mera meri mere hum ta`,
  /** While somebody thinks of what comes next. */
  pausing: `because since while when went came going enjoyed craving hungry bohot bahot bahut bhook bhookh lagi
    liye um umm uh uhh uhm hm hmm mm ah oh er erm ok okay well like actually basically yeah yes yep hey hello
    please maybe probably guess think know sort kind kinda sorta let's see toh to haan han accha acha matlab
    yaar woh wo yeh ye ji`,
  eating: `khaaya khaayi khaaye khali khaali peeli pili pee peeya banayi banaye banwaya mangwaya mangaya ate eat
    eaten eating took drank drink food meal khana khaya khayi khaye khai piya liya li lia ordered order got
    grabbed finished bought tried brought logged log add note kha pi kiya kheyechi khelam kheyechilam saptten
    sapten saapten`,
  /** What has become of it since it was cooked. */
  kept: `karke dalke daalke lagake banake heated reheated reheat microwaved warmed up leftover leftovers bachi bacha bache bachaa hui hua hue baasi basi
    remaining packed parcel takeaway delivered fridge`,
  fasting: `fast fasting vrat upvas upwas upvaas ekadashi navratri iftar sehri suhoor`,
  time: `midnight weekend week monday tuesday wednesday thursday friday saturday sunday hour hours later
    afterwards after before during post pre day daily late early time today today's tonight yesterday
    yesterday's last earlier now pehle sone morning noon afternoon evening night bed breakfast brekfast breakfst
    brunch lunch teatime supper dinner snack snacks tiffin aaj kal subah dopahar shaam raat din nashta nashte
    nasta`,
  people: `mummy mummy's mom mom's mother's maa papa dad dad's father father's wife husband friend friends
    friend's sister brother didi bhaiya aunty uncle grandma grandmother nani dadi son daughter kids family
    colleague roommate neighbour maid`,
  place: `way cart stand raste near outside stall shop market mall station train flight airport bus car road
    corner place top college school hospital home homemade house ghar office work desk canteen hostel hotel
    restaurant dhaba cafe party wedding shaadi temple street workout gym`,
  origin: `style desi indian organic lucknowi awadhi hyderabadi kolkata punjabi bengali gujarati rajasthani goan
    kashmiri chettinad kerala malabar andhra mughlai amritsari banarasi indori malvani bihari assamese odia
    marathi maharashtrian konkani sindhi parsi delhi bombay mumbai chinese schezwan szechuan italian mexican`,
  state: `tall sliced diced grated mashed shredded sticks scrambled made cooked raw kachcha kaccha
    chopped cut peeled soaked fresh freshly ripe served topped side hot
    warm garam garma cold chilled iced thanda thandi taza`,
  way: `seasonal plain simple normal regular medium special mixed mix veg vegetable eggless boiled boild steamed
    roasted toasted grilled baked fried sauteed saute stuffed tawa dum masala achari shahi hariyali tadka tarka
    baghar puree triple peri cheesy creamy gravy dry thick thin soft quick crispy karari karare kurkuri`,
  taste: `kesar saffron elaichi cardamom vanilla spicy mild sweet salted unsalted tasty yummy nice extra healthy
    light`,
  /** They would sound like a food: gur, rum, mutter. */
  likeFood: `good many room till kar banaya bhai deep mother magar tell`,
};

export const EMPTY_WORDS = new Set(Object.values(SAYING_NOTHING).flatMap((words) => words.split(/\s+/)));
