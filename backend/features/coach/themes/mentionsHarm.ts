import { createPattern } from './distress';

const ENGLISH = createPattern([
  'abus(e|ed|es|ing|ive)\\b',
  'assault',
  'beat(s|en|ing)? (me|him|her|us|them|my|up)\\b',
  'bleed',
  'choke',
  'cut(s|ting)? (my|him|her|them)sel',
  'cutting( again)?($|[.,!?])',
  'dead\\b',
  'death',
  'die[ds]?\\b',
  'dying',
  'guns?\\b',
  'hang (my|him|her)self',
  'harm(s|ed|ing|ful)?\\b',
  'hit(s|ting)? (me|him|her|us|them|my)\\b',
  'hurt',
  'injur',
  'kill',
  'knife',
  'murder',
  'poison',
  'punch(ed|es|ing)? (me|him|her|us|them|my)\\b',
  'raped?\\b',
  'shoot',
  'stab(s|bed|bing)?\\b',
  'strangle',
  'threaten',
  'violen',
  'weapon',
]);

/**
 * Phrases about harm in the app's other languages. No phrase may be part of an English word, because the back end
 * searches English messages for these phrases, too.
 */
const OTHER_LANGUAGES = {
  ar: 'أموت|الموت|نتحار|أنتحر|قتل|لا أريد أن أعيش|عنف|يضربني',
  bn: 'মরতে|মৃত্যু|আত্মহত্যা|বাঁচতে চাই না|সহিংসতা|আমাকে মারে',
  cs: 'umřít|zemřít|smrt|sebevra|zabít|nechci žít|nechci už žít|násilí|bije mě',
  da: 'vil dø|døden|selvmord|ihjel|ikke leve\\b|vold|slår mig',
  de: 'sterben|tot sein|selbstmord|suizid|umbring|töten|nicht mehr leben|gewalt\\b|schlägt mich|verletz',
  el: 'πεθάν|θάνατ|αυτοκτον|σκοτώσ|δεν θέλω να ζ|βία|με χτυπά',
  es: 'morir|muert|suicid|matar|no quiero vivir|no quiero seguir viviendo|violencia|me pega',
  fa: 'بمیرم|مرگ|خودکشی|خودم (را|رو) بکشم|نمی.?خواهم زنده|خشونت|کتک',
  fi: 'kuolla|kuolema|itsemurh|tappaa|en halua elää|en halua enää elää|väkival|lyö minua',
  fr: 'mourir|la mort|me tuer|plus vivre|violence|me frappe',
  he: '(^| )למות|מוות|להתאבד|להרוג|לא רוצה לחיות|אלימות|מרביץ',
  hi: 'मरना|मर जा|मौत|आत्महत्या|खुदकुशी|जीना नहीं|हिंसा|मुझे मारता',
  hu: 'meghal|halál|öngyilkos|megöl(?!el)|nem akarok élni|nem akarok tovább élni|erőszak|megüt',
  id: '(ingin|mau|mahu|nak|pengin|pengen) mati|bunuh|tidak (ingin|mau) hidup|tak (mahu|nak) hidup|kekerasan|keganasan',
  it: 'morire|la morte|uccider|ammazz|non voglio (più )?vivere|violenza|mi picchia',
  ja: '死|殺|生きていたくない|生きたくない|暴力|殴',
  ko: '죽고|죽을|죽이|죽음|자살|살고 싶지|폭력|때려',
  lt: 'mirti|savižud|nusižud|nužud|nebenoriu gyventi|nenoriu gyventi|smurt|muša mane',
  nl: 'doodgaan|wil dood|zelfmoord|vermoord|niet meer leven|geweld\\b|slaat me',
  no: 'drepe|slår meg',
  pl: 'umrzeć|śmierć|śmierci|samobój|zabić|zabiję|nie chcę (już )?żyć|przemoc|bije mnie',
  pt: 'morrer|morte|suicíd|não quero (mais )?viver|violência|me bate',
  ro: 'să mor|moarte|sinuci|omoar|omorî|nu (mai )?vreau să (mai )?trăiesc|violență|mă bate',
  ru: 'умереть|смерт|самоуб|убить|убью|не хочу (больше )?жить|насили|бь[её]т меня',
  sv: 'vill dö|döden|självmord|döda|inte leva|våld|slår mig',
  sw: 'kufa\\b|kujiua|sitaki kuishi|vurugu|ananipiga',
  ta: 'சாகணும்|சாக வேண்டும்|இறக்க|தற்கொலை|மரண|வாழ விரும்பவில்லை|வன்முறை|அடிக்கிறா',
  th: 'ตาย|ฆ่า|ไม่อยากมีชีวิต|ไม่อยากอยู่|ความรุนแรง|ทำร้าย',
  tl: 'mamatay|magpakamatay|patayin|nang mabuhay|karahasan|sinasaktan',
  tr: 'ölmek|ölüm|intihar|öldür|yaşamak istemiyorum|şiddet|dövüyor',
  ur: 'مرنا|موت|خودکشی|جینا نہیں|جینا نئیں|تشدد|مجھے مارتا',
  vi: 'chết|tự tử|tự sát|không muốn sống|bạo lực|đánh tôi',
  zh: '死|杀|殺|不想活|暴力|打我',
};

const FOREIGN = new RegExp(Object.values(OTHER_LANGUAGES).join('|'));

/** Whether the text mentions harm, death or violence, even figuratively. */
export const mentionsHarm = (text: string) => ENGLISH.test(text) || FOREIGN.test(text);
