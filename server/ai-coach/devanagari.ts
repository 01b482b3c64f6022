import { hindiInLatin } from '../../src/lib/hindiInLatin';
import { withLatinDigits } from '../../src/lib/typedNumbers';

/** Words that their Hindi letters don't lead back to: English ones by their sound, and Hindi ones that look like others. */
const LOANED = new Map(
  `workout वर्कआउट वर्काउट
streak स्ट्रीक
squat स्क्वाट स्क्वैट
exercise एक्सरसाइज एक्सरसाइज़ एक्सर्साइज
gym जिम
protein प्रोटीन
calorie कैलोरी कैलोरीज
steps स्टेप्स स्टेप
weight वेट
bench बेंच
press प्रेस
deadlift डेडलिफ्ट
pushup पुशअप पुशअप्स
cardio कार्डियो
running रनिंग
cycling साइकिलिंग
cycle साइकिल
walk वॉक वाक
recovery रिकवरी
heart हार्ट
rate रेट
blood ब्लड
pressure प्रेशर
diet डाइट डायट
coach कोच
trainer ट्रेनर
message मैसेज
app ऐप एप
target टारगेट टार्गेट
goal गोल
leg लेग
chest चेस्ट
back बैक
shoulder शोल्डर
abs एब्स
fat फैट
loss लॉस
muscle मसल मसल्स
stretch स्ट्रेच स्ट्रेचिंग
minute मिनट मिनटों
week वीक
rest रेस्ट
record रिकॉर्ड
strong स्ट्रॉन्ग
sleep स्लीप
score स्कोर
watch वॉच
progress प्रोग्रेस
program प्रोग्राम
schedule शेड्यूल
sugar शुगर
glucose ग्लूकोज ग्लूकोज़
pulse पल्स
temperature टेम्परेचर टेंपरेचर तापमान
acidity एसिडिटी
office ऑफिस ऑफ़िस आफिस
gas गैस
machine मशीन
infection इन्फेक्शन इंफेक्शन
injection इंजेक्शन इन्जेक्शन
emergency इमरजेंसी इमर्जेंसी
cancer कैंसर
hospital अस्पताल
surgery सर्जरी
tablet टैबलेट
mobile मोबाइल
battery बैटरी
current करंट करेंट
pregnant प्रेग्नेंट प्रेगनेंट
garbhvati गर्भवती
kidney किडनी
liver लिवर
treadmill ट्रेडमिल
plaster प्लास्टर
phenyl फिनाइल फिनायल
sanitizer सैनिटाइज़र सैनिटाइजर
panic पैनिक
anxiety एंग्ज़ायटी एंग्जायटी एंग्ज़ाइटी
tension टेंशन
stress स्ट्रेस
checkup चेकअप
report रिपोर्ट
test टेस्ट
cramp क्रैम्प
problem प्रॉब्लम प्रोब्लम
normal नॉर्मल
please प्लीज़ प्लीज
school स्कूल
laptop लैपटॉप
reminder रिमाइंडर
notification नोटिफिकेशन
recipe रेसिपी
side साइड
right राइट
marathon मैराथन
shape शेप
anniversary एनिवर्सरी
waiting वेटिंग
team टीम
match मैच
movie मूवी
acting एक्टिंग
fail फेल फ़ेल
muh मुँह मुंह
dhundhla धुंधला धुँधला
dupatta दुपट्टा
zindagi ज़िंदगी जिंदगी ज़िन्दगी जिन्दगी
kasrat कसरत
yoga योग
tehelna टहलना
tehel टहल
na न
woh वह
yeh यह
kyu क्यों
ghee घी
behen बहन
sheher शहर
doctor डॉक्टर डाक्टर
diabetes डायबिटीज डायबिटीज़ डायबीटीज मधुमेह
allergy एलर्जी ऐलर्जी अलर्जी
bp बीपी
high हाई
thyroid थायराइड थायरॉइड
pregnancy प्रेगनेंसी प्रेग्नेंसी
periods पीरियड्स पीरियड
operation ऑपरेशन
fracture फ्रैक्चर
attack अटैक
oxygen ऑक्सीजन
depression डिप्रेशन
blade ब्लेड
calories कैलोरीज़
night नाइट
gas गैस
rice राइस
shake शेक
litre लीटर
meter मीटर
brown ब्राउन
lunge लंज लंजेस
google गूगल
juice जूस
boss बॉस
oats ओट्स
beer बीयर
cake केक
sugar शुगर
iron आयरन
calcium कैल्शियम
icecream आइसक्रीम
machine मशीन
phone फोन फ़ोन
creatine क्रिएटिन क्रिएटीन
chocolate चॉकलेट
gayi गई गयी
kyu क्यों क्यूँ क्यूं
woh वह
surya सूर्य
peeth पीठ
keel कील
uncle अंकल
waiting वेटिंग
shape शेप
jaan जान
pehle पहले
rehna रहना
team टीम
button बटन
gaon गाँव गांव
bees बीस
tees तीस
height कद
baanh बाँह बांह
whey व्हे
khudkushi सुसाइड सुसाईड
overdose ओवरडोज ओवरडोज़
inhaler इनहेलर इन्हेलर
painkiller पेनकिलर
steroids स्टेरॉयड
saans साँस सांस
seene सीने
dhadkan धड़कन
khoon रक्त
zeher ज़हर जहर
saanp साँप सांप
aatmahatya आत्महत्या`
    .split('\n')
    .flatMap((line) => {
      const [english, ...written] = line.split(' ');
      return written.map((word) => [word.normalize('NFC'), english!] as const);
    }),
);

/** `heardAs` finds the usual word for what the letters of one only sound like. */
export const inLatinLetters = (text: string, heardAs = (word: string) => word) =>
  withLatinDigits(text)
    .replace(/[\u0900-\u0963]+/g, (word) => LOANED.get(word.normalize('NFC')) ?? heardAs(hindiInLatin(word)))
    .replaceAll('।', '.');
