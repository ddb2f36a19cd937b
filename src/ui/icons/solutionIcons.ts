import { definition as addressBook } from '@fortawesome/free-solid-svg-icons/faAddressBook';
import { definition as addressCard } from '@fortawesome/free-solid-svg-icons/faAddressCard';
import { definition as appleWhole } from '@fortawesome/free-solid-svg-icons/faAppleWhole';
import { definition as at } from '@fortawesome/free-solid-svg-icons/faAt';
import { definition as atom } from '@fortawesome/free-solid-svg-icons/faAtom';
import { definition as award } from '@fortawesome/free-solid-svg-icons/faAward';
import { definition as bagShopping } from '@fortawesome/free-solid-svg-icons/faBagShopping';
import { definition as barcode } from '@fortawesome/free-solid-svg-icons/faBarcode';
import { definition as basketShopping } from '@fortawesome/free-solid-svg-icons/faBasketShopping';
import { definition as batteryFull } from '@fortawesome/free-solid-svg-icons/faBatteryFull';
import { definition as bell } from '@fortawesome/free-solid-svg-icons/faBell';
import { definition as bicycle } from '@fortawesome/free-solid-svg-icons/faBicycle';
import { definition as bolt } from '@fortawesome/free-solid-svg-icons/faBolt';
import { definition as book } from '@fortawesome/free-solid-svg-icons/faBook';
import { definition as bookOpen } from '@fortawesome/free-solid-svg-icons/faBookOpen';
import { definition as box } from '@fortawesome/free-solid-svg-icons/faBox';
import { definition as boxArchive } from '@fortawesome/free-solid-svg-icons/faBoxArchive';
import { definition as boxesStacked } from '@fortawesome/free-solid-svg-icons/faBoxesStacked';
import { definition as briefcase } from '@fortawesome/free-solid-svg-icons/faBriefcase';
import { definition as briefcaseMedical } from '@fortawesome/free-solid-svg-icons/faBriefcaseMedical';
import { definition as bug } from '@fortawesome/free-solid-svg-icons/faBug';
import { definition as building } from '@fortawesome/free-solid-svg-icons/faBuilding';
import { definition as buildingColumns } from '@fortawesome/free-solid-svg-icons/faBuildingColumns';
import { definition as bullhorn } from '@fortawesome/free-solid-svg-icons/faBullhorn';
import { definition as burger } from '@fortawesome/free-solid-svg-icons/faBurger';
import { definition as businessTime } from '@fortawesome/free-solid-svg-icons/faBusinessTime';
import { definition as cakeCandles } from '@fortawesome/free-solid-svg-icons/faCakeCandles';
import { definition as calculator } from '@fortawesome/free-solid-svg-icons/faCalculator';
import { definition as calendarCheck } from '@fortawesome/free-solid-svg-icons/faCalendarCheck';
import { definition as calendarDays } from '@fortawesome/free-solid-svg-icons/faCalendarDays';
import { definition as camera } from '@fortawesome/free-solid-svg-icons/faCamera';
import { definition as campground } from '@fortawesome/free-solid-svg-icons/faCampground';
import { definition as carrot } from '@fortawesome/free-solid-svg-icons/faCarrot';
import { definition as cartShopping } from '@fortawesome/free-solid-svg-icons/faCartShopping';
import { definition as cat } from '@fortawesome/free-solid-svg-icons/faCat';
import { definition as certificate } from '@fortawesome/free-solid-svg-icons/faCertificate';
import { definition as chalkboardUser } from '@fortawesome/free-solid-svg-icons/faChalkboardUser';
import { definition as chartLine } from '@fortawesome/free-solid-svg-icons/faChartLine';
import { definition as chartPie } from '@fortawesome/free-solid-svg-icons/faChartPie';
import { definition as chartSimple } from '@fortawesome/free-solid-svg-icons/faChartSimple';
import { definition as church } from '@fortawesome/free-solid-svg-icons/faChurch';
import { definition as circleCheck } from '@fortawesome/free-solid-svg-icons/faCircleCheck';
import { definition as circleInfo } from '@fortawesome/free-solid-svg-icons/faCircleInfo';
import { definition as city } from '@fortawesome/free-solid-svg-icons/faCity';
import { definition as clipboard } from '@fortawesome/free-solid-svg-icons/faClipboard';
import { definition as clipboardCheck } from '@fortawesome/free-solid-svg-icons/faClipboardCheck';
import { definition as clock } from '@fortawesome/free-solid-svg-icons/faClock';
import { definition as code } from '@fortawesome/free-solid-svg-icons/faCode';
import { definition as coins } from '@fortawesome/free-solid-svg-icons/faCoins';
import { definition as comment } from '@fortawesome/free-solid-svg-icons/faComment';
import { definition as comments } from '@fortawesome/free-solid-svg-icons/faComments';
import { definition as compass } from '@fortawesome/free-solid-svg-icons/faCompass';
import { definition as creditCard } from '@fortawesome/free-solid-svg-icons/faCreditCard';
import { definition as crown } from '@fortawesome/free-solid-svg-icons/faCrown';
import { definition as database } from '@fortawesome/free-solid-svg-icons/faDatabase';
import { definition as desktop } from '@fortawesome/free-solid-svg-icons/faDesktop';
import { definition as dog } from '@fortawesome/free-solid-svg-icons/faDog';
import { definition as dolly } from '@fortawesome/free-solid-svg-icons/faDolly';
import { definition as dumbbell } from '@fortawesome/free-solid-svg-icons/faDumbbell';
import { definition as envelope } from '@fortawesome/free-solid-svg-icons/faEnvelope';
import { definition as faceSmile } from '@fortawesome/free-solid-svg-icons/faFaceSmile';
import { definition as fan } from '@fortawesome/free-solid-svg-icons/faFan';
import { definition as fileInvoiceDollar } from '@fortawesome/free-solid-svg-icons/faFileInvoiceDollar';
import { definition as fileSignature } from '@fortawesome/free-solid-svg-icons/faFileSignature';
import { definition as film } from '@fortawesome/free-solid-svg-icons/faFilm';
import { definition as filter } from '@fortawesome/free-solid-svg-icons/faFilter';
import { definition as fire } from '@fortawesome/free-solid-svg-icons/faFire';
import { definition as fish } from '@fortawesome/free-solid-svg-icons/faFish';
import { definition as flag } from '@fortawesome/free-solid-svg-icons/faFlag';
import { definition as flask } from '@fortawesome/free-solid-svg-icons/faFlask';
import { definition as folderOpen } from '@fortawesome/free-solid-svg-icons/faFolderOpen';
import { definition as gear } from '@fortawesome/free-solid-svg-icons/faGear';
import { definition as gem } from '@fortawesome/free-solid-svg-icons/faGem';
import { definition as gift } from '@fortawesome/free-solid-svg-icons/faGift';
import { definition as globe } from '@fortawesome/free-solid-svg-icons/faGlobe';
import { definition as graduationCap } from '@fortawesome/free-solid-svg-icons/faGraduationCap';
import { definition as guitar } from '@fortawesome/free-solid-svg-icons/faGuitar';
import { definition as hammer } from '@fortawesome/free-solid-svg-icons/faHammer';
import { definition as handshake } from '@fortawesome/free-solid-svg-icons/faHandshake';
import { definition as headphones } from '@fortawesome/free-solid-svg-icons/faHeadphones';
import { definition as heart } from '@fortawesome/free-solid-svg-icons/faHeart';
import { definition as heartPulse } from '@fortawesome/free-solid-svg-icons/faHeartPulse';
import { definition as helmetSafety } from '@fortawesome/free-solid-svg-icons/faHelmetSafety';
import { definition as horse } from '@fortawesome/free-solid-svg-icons/faHorse';
import { definition as hospital } from '@fortawesome/free-solid-svg-icons/faHospital';
import { definition as hotel } from '@fortawesome/free-solid-svg-icons/faHotel';
import { definition as hourglassHalf } from '@fortawesome/free-solid-svg-icons/faHourglassHalf';
import { definition as house } from '@fortawesome/free-solid-svg-icons/faHouse';
import { definition as idBadge } from '@fortawesome/free-solid-svg-icons/faIdBadge';
import { definition as image } from '@fortawesome/free-solid-svg-icons/faImage';
import { definition as inbox } from '@fortawesome/free-solid-svg-icons/faInbox';
import { definition as industry } from '@fortawesome/free-solid-svg-icons/faIndustry';
import { definition as key } from '@fortawesome/free-solid-svg-icons/faKey';
import { definition as keyboard } from '@fortawesome/free-solid-svg-icons/faKeyboard';
import { definition as landmark } from '@fortawesome/free-solid-svg-icons/faLandmark';
import { definition as laptop } from '@fortawesome/free-solid-svg-icons/faLaptop';
import { definition as layerGroup } from '@fortawesome/free-solid-svg-icons/faLayerGroup';
import { definition as leaf } from '@fortawesome/free-solid-svg-icons/faLeaf';
import { definition as lemon } from '@fortawesome/free-solid-svg-icons/faLemon';
import { definition as lightbulb } from '@fortawesome/free-solid-svg-icons/faLightbulb';
import { definition as link } from '@fortawesome/free-solid-svg-icons/faLink';
import { definition as listCheck } from '@fortawesome/free-solid-svg-icons/faListCheck';
import { definition as locationDot } from '@fortawesome/free-solid-svg-icons/faLocationDot';
import { definition as lock } from '@fortawesome/free-solid-svg-icons/faLock';
import { definition as magnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass';
import { definition as map } from '@fortawesome/free-solid-svg-icons/faMap';
import { definition as mapLocationDot } from '@fortawesome/free-solid-svg-icons/faMapLocationDot';
import { definition as microchip } from '@fortawesome/free-solid-svg-icons/faMicrochip';
import { definition as microphone } from '@fortawesome/free-solid-svg-icons/faMicrophone';
import { definition as microscope } from '@fortawesome/free-solid-svg-icons/faMicroscope';
import { definition as mobileScreen } from '@fortawesome/free-solid-svg-icons/faMobileScreen';
import { definition as moneyBillWave } from '@fortawesome/free-solid-svg-icons/faMoneyBillWave';
import { definition as mountainSun } from '@fortawesome/free-solid-svg-icons/faMountainSun';
import { definition as mugHot } from '@fortawesome/free-solid-svg-icons/faMugHot';
import { definition as music } from '@fortawesome/free-solid-svg-icons/faMusic';
import { definition as paintbrush } from '@fortawesome/free-solid-svg-icons/faPaintbrush';
import { definition as paintRoller } from '@fortawesome/free-solid-svg-icons/faPaintRoller';
import { definition as palette } from '@fortawesome/free-solid-svg-icons/faPalette';
import { definition as pallet } from '@fortawesome/free-solid-svg-icons/faPallet';
import { definition as paperPlane } from '@fortawesome/free-solid-svg-icons/faPaperPlane';
import { definition as paw } from '@fortawesome/free-solid-svg-icons/faPaw';
import { definition as penNib } from '@fortawesome/free-solid-svg-icons/faPenNib';
import { definition as peopleGroup } from '@fortawesome/free-solid-svg-icons/faPeopleGroup';
import { definition as personRunning } from '@fortawesome/free-solid-svg-icons/faPersonRunning';
import { definition as phone } from '@fortawesome/free-solid-svg-icons/faPhone';
import { definition as piggyBank } from '@fortawesome/free-solid-svg-icons/faPiggyBank';
import { definition as pills } from '@fortawesome/free-solid-svg-icons/faPills';
import { definition as pizzaSlice } from '@fortawesome/free-solid-svg-icons/faPizzaSlice';
import { definition as plane } from '@fortawesome/free-solid-svg-icons/faPlane';
import { definition as playCircle } from '@fortawesome/free-solid-svg-icons/faPlayCircle';
import { definition as plug } from '@fortawesome/free-solid-svg-icons/faPlug';
import { definition as puzzlePiece } from '@fortawesome/free-solid-svg-icons/faPuzzlePiece';
import { definition as receipt } from '@fortawesome/free-solid-svg-icons/faReceipt';
import { definition as robot } from '@fortawesome/free-solid-svg-icons/faRobot';
import { definition as rocket } from '@fortawesome/free-solid-svg-icons/faRocket';
import { definition as route } from '@fortawesome/free-solid-svg-icons/faRoute';
import { definition as rss } from '@fortawesome/free-solid-svg-icons/faRss';
import { definition as rulerCombined } from '@fortawesome/free-solid-svg-icons/faRulerCombined';
import { definition as satelliteDish } from '@fortawesome/free-solid-svg-icons/faSatelliteDish';
import { definition as scaleBalanced } from '@fortawesome/free-solid-svg-icons/faScaleBalanced';
import { definition as school } from '@fortawesome/free-solid-svg-icons/faSchool';
import { definition as screwdriverWrench } from '@fortawesome/free-solid-svg-icons/faScrewdriverWrench';
import { definition as seedling } from '@fortawesome/free-solid-svg-icons/faSeedling';
import { definition as server } from '@fortawesome/free-solid-svg-icons/faServer';
import { definition as shieldHalved } from '@fortawesome/free-solid-svg-icons/faShieldHalved';
import { definition as ship } from '@fortawesome/free-solid-svg-icons/faShip';
import { definition as shirt } from '@fortawesome/free-solid-svg-icons/faShirt';
import { definition as sitemap } from '@fortawesome/free-solid-svg-icons/faSitemap';
import { definition as sliders } from '@fortawesome/free-solid-svg-icons/faSliders';
import { definition as solarPanel } from '@fortawesome/free-solid-svg-icons/faSolarPanel';
import { definition as star } from '@fortawesome/free-solid-svg-icons/faStar';
import { definition as stethoscope } from '@fortawesome/free-solid-svg-icons/faStethoscope';
import { definition as stopwatch } from '@fortawesome/free-solid-svg-icons/faStopwatch';
import { definition as store } from '@fortawesome/free-solid-svg-icons/faStore';
import { definition as swatchbook } from '@fortawesome/free-solid-svg-icons/faSwatchbook';
import { definition as syringe } from '@fortawesome/free-solid-svg-icons/faSyringe';
import { definition as tableList } from '@fortawesome/free-solid-svg-icons/faTableList';
import { definition as tag } from '@fortawesome/free-solid-svg-icons/faTag';
import { definition as tags } from '@fortawesome/free-solid-svg-icons/faTags';
import { definition as thumbsUp } from '@fortawesome/free-solid-svg-icons/faThumbsUp';
import { definition as toolbox } from '@fortawesome/free-solid-svg-icons/faToolbox';
import { definition as tooth } from '@fortawesome/free-solid-svg-icons/faTooth';
import { definition as tree } from '@fortawesome/free-solid-svg-icons/faTree';
import { definition as trophy } from '@fortawesome/free-solid-svg-icons/faTrophy';
import { definition as truck } from '@fortawesome/free-solid-svg-icons/faTruck';
import { definition as truckPickup } from '@fortawesome/free-solid-svg-icons/faTruckPickup';
import { definition as umbrella } from '@fortawesome/free-solid-svg-icons/faUmbrella';
import { definition as user } from '@fortawesome/free-solid-svg-icons/faUser';
import { definition as userDoctor } from '@fortawesome/free-solid-svg-icons/faUserDoctor';
import { definition as users } from '@fortawesome/free-solid-svg-icons/faUsers';
import { definition as userShield } from '@fortawesome/free-solid-svg-icons/faUserShield';
import { definition as userTie } from '@fortawesome/free-solid-svg-icons/faUserTie';
import { definition as utensils } from '@fortawesome/free-solid-svg-icons/faUtensils';
import { definition as video } from '@fortawesome/free-solid-svg-icons/faVideo';
import { definition as wallet } from '@fortawesome/free-solid-svg-icons/faWallet';
import { definition as wandMagicSparkles } from '@fortawesome/free-solid-svg-icons/faWandMagicSparkles';
import { definition as warehouse } from '@fortawesome/free-solid-svg-icons/faWarehouse';
import { definition as wineGlass } from '@fortawesome/free-solid-svg-icons/faWineGlass';
import { definition as wrench } from '@fortawesome/free-solid-svg-icons/faWrench';

/** The icons that a solution can have, by group; the group names are keys of the "icon-group" texts. */
export const solutionIconGroups = {
  business: {
    briefcase,
    'building-columns': buildingColumns,
    'chart-line': chartLine,
    'chart-pie': chartPie,
    'chart-simple': chartSimple,
    clipboard,
    'clipboard-check': clipboardCheck,
    handshake,
    bullhorn,
    award,
    'box-archive': boxArchive,
    city,
    envelope,
    'folder-open': folderOpen,
    landmark,
    'business-time': businessTime,
    'address-book': addressBook,
    'address-card': addressCard,
    certificate,
    sitemap,
    'file-signature': fileSignature,
  },
  buildings: { building, house, hospital, school, warehouse, store, industry, hotel, church },
  communication: {
    comments,
    comment,
    phone,
    inbox,
    'paper-plane': paperPlane,
    microphone,
    rss,
    'satellite-dish': satelliteDish,
    at,
  },
  computers: {
    laptop,
    desktop,
    server,
    database,
    code,
    'mobile-screen': mobileScreen,
    keyboard,
    microchip,
    robot,
    bug,
  },
  construction: {
    hammer,
    wrench,
    'screwdriver-wrench': screwdriverWrench,
    toolbox,
    'helmet-safety': helmetSafety,
    'paint-roller': paintRoller,
    'ruler-combined': rulerCombined,
    'truck-pickup': truckPickup,
  },
  dateTime: {
    'calendar-days': calendarDays,
    'calendar-check': calendarCheck,
    clock,
    'hourglass-half': hourglassHalf,
    stopwatch,
    bell,
  },
  design: {
    palette,
    'pen-nib': penNib,
    paintbrush,
    swatchbook,
    'layer-group': layerGroup,
    'wand-magic-sparkles': wandMagicSparkles,
  },
  education: {
    'graduation-cap': graduationCap,
    book,
    'book-open': bookOpen,
    'chalkboard-user': chalkboardUser,
    'apple-whole': appleWhole,
    atom,
  },
  energy: { bolt, fan, plug, 'solar-panel': solarPanel, lightbulb, fire, 'battery-full': batteryFull },
  finance: {
    coins,
    'credit-card': creditCard,
    'file-invoice-dollar': fileInvoiceDollar,
    'money-bill-wave': moneyBillWave,
    'piggy-bank': piggyBank,
    wallet,
    receipt,
    'scale-balanced': scaleBalanced,
    calculator,
  },
  fitness: { dumbbell, 'heart-pulse': heartPulse, 'person-running': personRunning, bicycle },
  food: {
    utensils,
    'mug-hot': mugHot,
    'pizza-slice': pizzaSlice,
    burger,
    'cake-candles': cakeCandles,
    carrot,
    lemon,
    'wine-glass': wineGlass,
  },
  logistics: { truck, box, 'boxes-stacked': boxesStacked, dolly, pallet, ship, plane, barcode },
  maps: { map, 'map-location-dot': mapLocationDot, compass, 'location-dot': locationDot, globe, route },
  medical: {
    stethoscope,
    'briefcase-medical': briefcaseMedical,
    pills,
    syringe,
    tooth,
    'user-doctor': userDoctor,
    flask,
    microscope,
  },
  music: { music, guitar, headphones, film, camera, image, video },
  objects: {
    gift,
    key,
    umbrella,
    trophy,
    star,
    heart,
    flag,
    'puzzle-piece': puzzlePiece,
    gem,
    crown,
    rocket,
  },
  shopping: {
    'cart-shopping': cartShopping,
    'bag-shopping': bagShopping,
    tag,
    tags,
    shirt,
    'basket-shopping': basketShopping,
  },
  social: {
    users,
    user,
    'people-group': peopleGroup,
    'user-tie': userTie,
    'user-shield': userShield,
    'id-badge': idBadge,
    'thumbs-up': thumbsUp,
    'face-smile': faceSmile,
  },
  interfaces: {
    gear,
    sliders,
    'list-check': listCheck,
    'table-list': tableList,
    filter,
    'magnifying-glass': magnifyingGlass,
    link,
    lock,
    'shield-halved': shieldHalved,
    'circle-check': circleCheck,
    'circle-info': circleInfo,
    'play-circle': playCircle,
  },
  animals: { paw, dog, cat, fish, horse },
  camping: { tree, 'mountain-sun': mountainSun, leaf, seedling, campground },
} as const;

/** Every icon by its name. */
export const solutionIcons = new Map(
  Object.values(solutionIconGroups).flatMap((icons) => Object.entries(icons)),
);
