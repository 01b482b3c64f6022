/** Words that are spelt in ways which don't sound alike. */
export const SAME_WORDS = new Map(
  Object.entries({
    paratha: 'parantha paranthas paranthe prantha pratha parontha parotha',
    pakora: 'pakoda pakodas pakode pakodi pakori pakauda pakaude',
    biryani: 'biriyani briyani biriani biryaani beriyani',
    kebab: 'kabab kababs kabob kabobs',
    roti: 'rotli rotlis rooti ruti rutis',
    jowar: 'jawar jawari',
    jhol: 'jhola',
    tarkari: 'torkari torkaari',
    sabzi: 'sabji subji subzi shaak shak',
    noodle: 'noodel noodels nudles',
    sandwich: 'sandwitch sandwhich',
    masala: 'masla',
    paneer: 'panner panir',
    omelette: 'omlet omelet omlette omelete omlate amlet',
    kachori: 'kachodi kachauri kachauris',
    kadhai: 'karahi kadai kadhahi',
    chilla: 'cheela chila cheelas',
    ladoo: 'laddu laddoo ladu laddus laadu',
    barfi: 'burfi barfee burfee',
    egg: 'anda ande andey',
    chicken: 'murgh murg murga chiken chickan chikan',
    mutton: 'matan',
    raita: 'rayta',
    sambar: 'sanbhar sanbar',
    curd: 'dahi dahee',
    puri: 'poori',
    yogurt: 'yoghurt yoghert',
    gobi: 'phoolgobhi phoolgobi fulgobi gobhi phulkopi phulkobi',
    cabbage: 'pattagobhi pattagobi bandgobhi bandhakopi',
    cheese: 'chees chease',
    shahi: 'sahi',
    pulao: 'polao polau palao pulav pulaav pulaw pilaf pilau',
    khichdi: 'khichri kichri kitchri khichree kichree khichadi khichari kichari khichidi khitchdi khicdi',
    potato: 'potatoes',
    tomato: 'tomatoes',
    // Dal and chaas are no dalcha, which has mutton in it.
    'dal chaas': 'dalchaas dalchhaas',
    // "Bhetki fry" is no bhetki with fries.
    frenchfries: 'fries frenchfry',
    curry: 'kari karri',
    coffee: 'coffe cofee kofi',
  }).flatMap(([word, others]) => others.split(' ').map((other) => [other, word])),
);

/**
 * The same for all words that sound alike: Hindi has no spelling of its own in Latin letters, where "bhindi" and "bindi",
 * "puri" and "poori" are the same.
 */
export const phoneticKey = (word: string) =>
  (SAME_WORDS.get(word) ?? word)
    .replace(/([^s])s$/, '$1')
    .replace(/ey$/, 'e')
    // Plurals: rotiyan, puriyon, kele.
    .replace(/i?yaa?n$|iyon?$/, 'i')
    .replace(/iy(?=[ae])/g, 'i')
    .replace(/ee|ie|y$/g, 'i')
    .replace(/oo/g, 'u')
    .replace(/aa/g, 'a')
    .replace(/ph/g, 'f')
    .replace(/wh?/g, 'v')
    .replace(/ck/g, 'k')
    .replace(/z/g, 'j')
    .replace(/([kgjtdb])h/g, '$1')
    .replace(/([a-z])\1/g, '$1')
    .replace(/(.{2})e$/, '$1a');
