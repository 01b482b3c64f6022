import { dishes } from '../../dish';

/** Punjab, Haryana, Delhi and Rajasthan. */
export const northWest = dishes({
  laalMaas: {
    name: 'Laal maas',
    words:
      'mamsa saaru, thalakari, thalakari kuzhambu, talakaya kura, kudal kuzhambu, boti gojju, kudal curry, kari kuzhambu, kari kulambu, kari kozhambu, saag meat, rarra meat, champaran meat, khatta meat, marchwangan korma, shalgam gosht, shab deg, mutton palak, lal maas, lal mans, laal maans, lal mas, mohan maas, jungli maas, junglee maas, khad murgh, banjara gosht, mutton red curry, achari mutton, achari gosht, saoji mutton, mutton kolhapuri, kolhapuri mutton, mutton chettinad, chettinad mutton, mutton kuzhambu, mutton kulambu, mutton gravy, mutton pulusu, mamsam kura, mamsam pulusu, mutton saaru, mutton rassa, tambda rassa, gongura mutton, gongura mamsam, mutton saagwala, palak mutton, saag gosht, saag mutton, aloo gosht, mutton ishtu red, mutton xacuti, mutton curry with bone, railway mutton curry, dal gosht, mutton dalcha, dalcha, mutton vindaloo, haleem mutton curry',
    units: { katori: 175, piece: 60 },
    from: { mutton: 500, ghee: 50, curd: 80, onion: 130, garlic: 15, spices: 12, salt: 8 },
    makes: 760,
  },
  kerSangri: {
    name: 'Ker sangri',
    words:
      'kachri sabzi, kachri ki sabzi, sangri, kair sangri, ker sangri sabzi, panchkuta, panchkuta sabzi, gwarfali dry',
    units: { katori: 90 },
    from: { clusterBeans: 300, oil: 45, raisins: 15, spices: 8, salt: 5 },
    makes: 330,
  },
  papadKiSabzi: {
    name: 'Papad ki sabzi',
    words:
      'papad curry, papad mangodi, sev tamatar, sev tameta, sev tamatar ki sabzi, sev tameta nu shaak, sev bhaji, shev bhaji, sev ki sabzi, besan bhindi',
    units: { katori: 150 },
    from: { bhujia: 70, tomato: 250, onion: 60, oil: 14, cumin: 2, spices: 3, salt: 2 },
    makes: 470,
  },
  mirchiVada: {
    name: 'Mirchi vada',
    words:
      'mirchi bada, jodhpuri mirchi vada, stuffed mirchi bajji, mirchi bhajiya, mirchi ke pakode, mirapakaya bajji, cut mirchi, milagai bajji, molaga bajji',
    units: { piece: 70 },
    from: { capsicum: 150, potato: 200, besan: 90, oil: 42, salt: 4 },
    makes: 430,
  },
  pyaazKachori: {
    name: 'Pyaaz kachori',
    words:
      'pyaz kachori, jaipuri kachori, onion kachori, kota kachori, aloo kachori, kachori sabzi, kachauri sabzi, shegaon kachori, mogar kachori',
    units: { piece: 90 },
    from: { maida: 100, onion: 80, potato: 60, oil: 50, besan: 10, spices: 4, salt: 3 },
    makes: 275,
  },
  bajraKhichdi: {
    name: 'Bajra khichdi',
    words:
      'bajre ki khichdi, bajra khichri, bajre ki khichri, bajra ka khichda, khichda, khichra, jowar khichdi, gehu ki khichdi',
    units: { bowl: 250, katori: 150 },
    from: { bajra: 100, moongDal: 50, ghee: 16, cumin: 2, salt: 5 },
    makes: 600,
  },
  raab: {
    name: 'Raab',
    words:
      'rabri bajra, bajra raab, bajre ki raab, raabdi, rabdi bajra, makki ki raab, bajre ki rabdi, kambu koozh, kambang koozh, kambu kanji, kuzh, koozh, kool, ragi koozh, kezhvaragu koozh, ragi kool, keppai koozh, ragi ambli, ragi ambali, ambali, jonna ambali, ragi ganji, jonna ganji, majjige ambli, chaas raab, kambu ambali',
    units: { glass: 250, bowl: 250 },
    from: { bajra: 50, curd: 80, salt: 3, onion: 15 },
    makes: 500,
  },
  mogar: {
    name: 'Mogar',
    words:
      'kadlebele kosambari, carrot kosambari, moong dal ki sabzi, mogar dal, moong mogar, sukhi moong dal, sookhi dal, sukhi dal, dry dal sabzi, vaghareli mag, moong dal fry, mag nu shaak, chhuti dal, kosambari, kosambri, hesaru bele kosambari, kosumalli',
    units: { katori: 110 },
    from: { moongDal: 150, oil: 16, cumin: 2, turmeric: 1, greenChilli: 4, salt: 4 },
    makes: 420,
  },
  dalBafla: {
    name: 'Dal bafla',
    words: 'bafla, bafle, dal bafle',
    units: { piece: 75 },
    usual: 2,
    isBread: true,
    from: { atta: 100, cornMeal: 15, ghee: 30, salt: 1 },
    makes: 190,
  },
  mohanthal: {
    name: 'Mohanthal',
    words:
      'gundar pak, gor papdi, halvasan, gundarpak, mohan thal, mohanthaal, mysore pak, mysorepak, mysoor pak, besan chakki, besan barfi, magas, magaj, magdal, sukhdi, gol papdi, gud papdi, gur papdi, gond pak, adadiya, adadiya pak, methi pak, methi ladoo, methi ke laddu, gond ladoo, gond ke laddu, gondh ladoo, sonth ladoo, sonth ke laddu, panjeeri ladoo, soan papdi, son papdi, sohan papdi, sohan halwa, patisa, karachi halwa, kangan halwa, habshi halwa, dink ladoo, dinkache ladoo',
    units: { piece: 32 },
    usual: 2,
    from: { besan: 100, ghee: 65, sugar: 85, almonds: 6 },
    makes: 240,
  },
  moongDalHalwa: {
    name: 'Moong dal halwa',
    words:
      'jouzi halwa, halwa kozhikode, kozhikode halwa, black halwa, karutha halwa, moong halwa, dal halwa, badam halwa, almond halwa, besan halwa, besan sheera, atta halwa, atte ka halwa, aate ka halwa, kada prasad, karah prashad, kadha prasad, ashoka halwa, tirunelveli halwa, wheat halwa, godhumai halwa, gehu halwa, kaju halwa, akhrot halwa, singhare ka halwa, singhara halwa, kuttu ka halwa, rajgira halwa, rajgire ka halwa, anda halwa, makhane ka halwa',
    units: { katori: 110 },
    from: { moongDal: 100, ghee: 80, sugar: 100, milk: 150, almonds: 8 },
    makes: 420,
  },
  lapsi: {
    name: 'Lapsi',
    words:
      'fada lapsi, kansar, sweet pongal, sakkarai pongal, sakkara pongal, chakkara pongal, chakarai pongal, sweet pongali, bellam pongali, bellam annam, chakra pongali, huggi, payasam wheat',
    units: { katori: 150, bowl: 230 },
    from: { dalia: 100, jaggery: 80, ghee: 28, milk: 100, cashews: 8 },
    makes: 480,
  },
  attaLadoo: {
    name: 'Atta ladoo',
    words:
      'mihidana, sitabhog, bundia, atte ke laddu, pinni, pinniyan, panjiri ladoo, urad pinni, churma ke laddu, choorma ladoo, rava ladoo, rava laddu, ravva laddu, sooji ladoo, suji ke laddu, rawa laddoo, bajra ladoo, bajre ke laddu, ragi ladoo, ragi laddu, nachni ladoo, sunnundalu, minapa sunnundalu, urad ladoo, maa laddu, maladu, malaadu, ladoo wheat, oats ladoo, boondi ladoo, boondi laddu, boondi, meethi boondi, motichoor ladoo, motichur laddu, moti chur ladoo, bandar laddu, tirupati laddu, prasad laddu',
    units: { piece: 40 },
    from: { atta: 100, ghee: 50, sugar: 75, almonds: 8 },
    makes: 230,
  },
  kadaiChicken: {
    name: 'Kadai chicken',
    words:
      'kozhi kuzhambu, kozhi kulambu, chettinad kozhi, chettinadu chicken, chettinadu kozhi, kozhi varutharacha, nadan kozhi curry, varutharacha kozhi curry, saoji chicken, varhadi chicken, patiala chicken, dehati chicken, bhatti da murg, kukkad, gaon wala murga, pandhra rassa, kundapura chicken, koldil chicken, murgir jhol patla, chicken sukha, hen curry, kadhai chicken, karahi chicken, chicken karahi, chicken kadhai, chicken saagwala, palak chicken, chicken chettinad, chettinad chicken, pepper chicken, chicken pepper masala, pepper chicken masala, chicken sukka, chicken chukka, kori sukka, chicken roast, kozhi roast, nadan kozhi, kozhi varutharacha curry, chicken xacuti, xacuti, xacuti chicken, chicken kolhapuri, kolhapuri chicken, tambda rassa chicken, gavran chicken, gavti kombdi, kombdi rassa, kombdi vade chicken, chicken cafreal, cafreal, chicken vindaloo, natu kodi pulusu, nattu kodi, naatu kodi kura, nattu kozhi kuzhambu, kodi kura, kodi pulusu, gongura chicken, andhra chicken curry, andhra chicken, koli saaru, nati koli saaru, bhuna chicken, chicken bhuna, chicken curry with bone, achari chicken, handi chicken, desi chicken, desi murga, murga, kukda, chicken rogan josh, chicken keema curry, chicken ghee roast, ghee roast chicken, kori ghee roast',
    units: { katori: 170, piece: 90 },
    from: {
      chicken: 500,
      onion: 150,
      tomato: 120,
      oil: 40,
      coconut: 15,
      garlic: 12,
      ginger: 8,
      spices: 9,
      salt: 8,
    },
    makes: 830,
  },
  matarKulcha: {
    name: 'Matar kulcha',
    words: 'matar kulche, matra kulcha, matra kulche, chole kulcha plate',
    units: { piece: 280 },
    from: { driedPeas: 45, maida: 75, curd: 15, onion: 20, tomato: 20, butter: 6, oil: 4, salt: 3 },
    makes: 290,
  },
  stuffedNaan: {
    name: 'Stuffed naan',
    words:
      'chur chur naan, choor choor naan, paneer naan, cheese naan, keema naan, peshawari naan, kashmiri naan, paneer kulcha, keema kulcha, onion kulcha, chur chur paratha, cheese garlic naan, aloo naan',
    units: { piece: 130 },
    from: { maida: 100, paneer: 50, curd: 20, butter: 12, onion: 15, salt: 2 },
    makes: 185,
  },
  boondiRaita: {
    name: 'Boondi raita',
    words: 'bundi raita, raita boondi, aloo raita',
    units: { katori: 130 },
    from: { curd: 300, bhujia: 25, cumin: 1, salt: 2 },
    makes: 380,
    isRaw: true,
  },
  jaljeera: {
    name: 'Jaljeera',
    words:
      'jal jeera, pani puri water, kanji drink, gajar ki kanji, black carrot kanji, pudina pani, jeera pani, jeera water, ajwain water, cucumber water, detox water, infused water, chia water, chia seed water, lemon water without sugar, plain lemon water, nimbu pani namkeen, lemon honey water, warm lemon water, haldi water, methi water, methi dana water, apple cider vinegar, acv, apple cider vinegar water, barley water, jau ka pani',
    units: { glass: 250 },
    from: { lemon: 15, tamarind: 3, cumin: 0.5, salt: 1.5 },
    makes: 250,
    isRaw: true,
  },
  kanjiVada: {
    name: 'Kanji vada',
    words:
      'bobbara vada, alasanda vada, ulli vada, piaji, piyaji, peyaji bora, kanji bada, kanji ke bade, moong dal vada, moong dal ke vade, mangode, moong dal pakora, moong pakora, moong dal ke pakode, moong dal mangode, moongode, dal ke pakode, dal pakora, dal pakoda, dal ke pakore, mungode, moong bhajiya, moong dal bhajiya, dalwada, dal vada, dalvada, dal wada, paruppu vadai, paruppu vada, parippu vada, parippuvada, masala vada, masala vadai, masala vade, aama vadai, aamai vadai, chana dal vada, chana dal vadai, maddur vada, maddur vade, ambode, dal bhajiya, piyaju, peyaji, senaga pappu vada, masala garelu, chana vada, bara chana, keerai vadai, cabbage vada, vazhaipoo vadai, patties dal, pappu vada',
    units: { piece: 33 },
    usual: 3,
    from: { chanaDal: 130, onion: 45, oil: 38, greenChilli: 5, curryLeaves: 2, salt: 4 },
    makes: 310,
  },
});
