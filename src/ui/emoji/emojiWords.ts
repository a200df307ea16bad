/*
 * Made from version 1.2.1 of the package @emoji-mart/data, which is under the MIT licence,
 * Copyright (c) Missive.
 */

/**
 * What each emoji shows, and after a bar more words that it is found by, everyday ones of our own
 * at the end. The lines stand in the order of `EMOJI_NAMES`.
 */
export const EMOJI_WORDS = `
hundred points| score perfect numbers century exam quiz test pass
input numbers| blue square
grinning face| smile happy joy
grinning face with big eyes| happy joy haha funny
grinning face with smiling eyes| happy joy funny haha laugh like
beaming face with smiling eyes| happy smile joy kawaii
grinning squinting face| happy joy lol haha glad xd
grinning face with sweat| hot happy laugh relief
rolling on the floor laughing| face lol haha rofl
face with tears of joy| cry weep happy happytears haha
slightly smiling face| smile
upside-down face| flipped silly smile
melting face| hot heat
winking face| happy mischievous secret smile eye
smiling face with smiling eyes| smile happy flushed crush embarrassed shy joy
smiling face with halo| angel heaven
smiling face with hearts| love like affection valentines infatuation crush adore
smiling face with heart-eyes| love like affection valentines infatuation crush
star-struck| smile starry
face blowing a kiss| love like affection valentines infatuation
kissing face| love like valentines infatuation
smiling face| blush massage happiness
kissing face with closed eyes| love like affection valentines infatuation
kissing face with smiling eyes| affection valentines infatuation
smiling face with tear| sad cry pretend
face savoring food| happy joy tongue smile silly yummy nom delicious savouring
face with tongue| prank childish playful mischievous smile
winking face with tongue| prank childish playful mischievous smile
zany face| goofy crazy
squinting face with tongue| prank playful mischievous smile
money-mouth face| rich dollar
hugging face| smile
face with hand over mouth| whoops shock surprise
face with open eyes and hand over mouth| silence secret shock surprise
face with peeking eye| scared frightening embarrassing shy
shushing face| quiet shhh
thinking face| hmmm consider
saluting face| respect salute
zipper-mouth face| sealed secret
face with raised eyebrow| distrust scepticism disapproval disbelief surprise
neutral face| indifference meh
expressionless face| indifferent meh deadpan
face without mouth| hellokitty
dotted line face| invisible lonely isolation depression
face in clouds| shower steam dream
smirking face| smile mean prank smug sarcasm
unamused face| indifference bored straight serious sarcasm unimpressed skeptical dubious side eye
face with rolling eyes| eyeroll frustrated
grimacing face| grimace teeth
face exhaling| relieve relief tired sigh
lying face| lie pinocchio
shaking face| dizzy shock blurry earthquake
relieved face| relaxed phew massage happiness
pensive face| sad depressed upset
sleepy face| tired rest nap
drooling face
sleeping face| tired sleepy night zzz good night goodnight
face with medical mask| sick ill disease covid
face with thermometer| sick temperature cold fever covid
face with head-bandage| injured clumsy hurt
nauseated face| vomit gross green sick throw up ill
face vomiting| sick
sneezing face| gesundheit sneeze sick allergy
hot face| feverish heat red sweating
cold face| blue freezing frozen frostbite icicles
woozy face| dizzy intoxicated tipsy wavy
dizzy face| spent unconscious xox
face with spiral eyes| sick ill confused nauseous nausea
exploding head| mind blown
cowboy hat face| cowgirl
partying face| celebration woohoo
disguised face| pretent brows glasses moustache
smiling face with sunglasses| cool smile summer beach
nerd face| nerdy geek dork
face with monocle| stuffy wealthy
confused face| indifference huh weird hmmm
face with diagonal mouth| skeptic confuse frustrated indifferent
worried face| concern nervous
slightly frowning face| disappointed sad upset
frowning face| sad upset
face with open mouth| surprise impressed wow whoa
hushed face| woo shh
astonished face| xox surprised poisoned
flushed face| blush shy flattered
pleading face| begging mercy cry tears sad grievance
face holding back tears| touched gratitude cry
frowning face with open mouth| aw what
anguished face| stunned nervous
fearful face| scared terrified nervous
anxious face with sweat| nervous
sad but relieved face| phew sweat nervous
crying face| tears sad depressed upset
loudly crying face| tears sad upset depressed
face screaming in fear| munch scared omg
confounded face| confused sick unwell oops
persevering face| sick no upset oops
disappointed face| sad upset depressed
face with cold sweat| downcast hot sad tired exercise
weary face| tired sleepy sad frustrated upset
tired face| sick whine upset frustrated
yawning face| tired sleepy
face with look of triumph| steam from nose gas phew proud pride
pouting face| angry mad hate despise
angry face| mad annoyed frustrated
face with symbols on mouth| swearing cursing cussing profanity expletive
smiling face with horns| devil
imp| angry face horns devil
skull| dead skeleton creepy death
skull and crossbones| poison danger deadly scary death pirate evil
pile of poo| shitface fail turd
clown face
ogre| monster red mask halloween scary creepy devil demon
goblin| red evil mask monster scary creepy
ghost| halloween spooky scary
alien| ufo paul weird outer space
alien monster| game arcade play
robot| computer machine
grinning cat| animal cats happy
grinning cat with smiling eyes| animal cats
cat with tears of joy| animal cats haha happy
smiling cat with heart-eyes| animal love like affection cats valentines
cat with wry smile| animal cats
kissing cat| animal cats
weary cat| animal cats munch scared
crying cat| animal tears weep sad cats upset
pouting cat| animal cats
see-no-evil monkey| animal nature haha
hear-no-evil monkey| animal nature
speak-no-evil monkey| animal nature omg
love letter| email like affection envelope valentines
heart with arrow| love like affection valentines
heart with ribbon| love valentines
sparkling heart| love like affection valentines
growing heart| like love affection valentines pink
beating heart| love like affection valentines pink
revolving hearts| love like affection valentines
two hearts| love like affection valentines
heart decoration| purple square love like
heart exclamation| decoration love
broken heart| sad sorry break heartbreak
heart on fire| passionate enthusiastic
mending heart| broken bandage wounded
red heart| love like valentines
pink heart| valentines
orange heart| love like affection valentines
yellow heart| love like affection valentines
green heart| love like affection valentines
blue heart| love like affection valentines
light blue heart| ice baby
purple heart| love like affection valentines
brown heart| coffee
black heart| evil
grey heart| silver monochrome
white heart| pure
kiss mark| face lips love like affection valentines
anger symbol| angry mad
collision| bomb explode explosion blown
dizzy| star sparkle shoot magic
sweat droplets| water drip oops
dash symbol| dashing away wind air fast shoo fart smoke puff
hole| embarrassing
speech balloon| bubble words message talk chatting
eye in speech bubble| info
left speech bubble| words message talk chatting
right anger bubble| caption speech thinking mad
thought balloon| bubble cloud speech thinking dream
zzz| sleepy tired dream
waving hand| hands gesture goodbye solong farewell hello hi palm bye
raised back of hand| fingers backhand
hand with fingers splayed| palm
raised hand| fingers stop highfive high five palm ban
vulcan salute| fingers star trek
rightwards hand| palm offer
leftwards hand| palm offer
palm down hand| drop
palm up hand| lift offer demand
leftwards pushing hand| highfive high five pressing stop
rightwards pushing hand| highfive high five pressing stop
ok hand| fingers limbs perfect okay
pinched fingers| size tiny small
pinching hand| tiny small size
victory hand| fingers ohyeah peace two
crossed fingers| good lucky
hand with index finger and thumb crossed| heart love money expensive
love-you gesture| fingers
sign of the horns| hand fingers evil eye rock
call me hand| hands gesture shaka
backhand index pointing left| direction fingers
backhand index pointing right| fingers direction
backhand index pointing up| fingers direction
middle finger| fingers rude flipping
backhand index pointing down| fingers direction
index pointing up| hand fingers direction
index pointing at the viewer| you recruit
thumbs up| yes awesome good agree accept cool hand like
thumbs down| no dislike hand
raised fist| fingers hand grasp
oncoming fist| angry violence hit attack hand
left-facing fist| hand fistbump
right-facing fist| hand fistbump
clapping hands| praise applause congrats yay
raising hands| gesture hooray yea celebration
heart hands| love appreciation support
open hands| fingers butterfly
palms up together| hands gesture cupped prayer
handshake| agreement
folded hands| please hope wish namaste highfive high five thank you thanks appreciate sorry
writing hand| lower left ballpoint pen stationery write compose
nail polish| beauty manicure finger fashion
selfie| camera phone
flexed biceps| arm hand summer strong
mechanical arm| accessibility
mechanical leg| accessibility
leg| kick limb
foot| kick stomp
ear| face hear sound listen
ear with hearing aid| accessibility
nose| smell sniff
brain| smart intelligent
anatomical heart| health heartbeat
lungs| breathe
tooth| teeth dentist
bone| skeleton
eyes| look watch stalk peek see
eye| face look see watch stare
tongue| mouth playful
mouth| kiss
biting lip| flirt sexy pain worry
baby| child boy girl toddler
child| gender neutral young
boy| man male guy teenager
girl| female woman teenager
adult| person gender neutral
person blond hair| hairstyle
man| mustache father dad guy classy sir moustache
person beard| man bewhiskered
man: beard| facial hair
woman: beard| facial hair
man: red hair| hairstyle
man: curly hair| hairstyle
man: white hair| old elder
man: bald| hairless
woman| female girls lady
woman: red hair| hairstyle
person: red hair| hairstyle
woman: curly hair| hairstyle
person: curly hair| hairstyle
woman: white hair| old elder
person: white hair| elder old
woman: bald| hairless
person: bald| hairless
woman: blond hair| female girl blonde person
man: blond hair| male boy blonde guy person
older adult| person human elder senior gender neutral
old man| human male men elder senior
old woman| human female women lady elder senior
person frowning| worried
man frowning| male boy sad depressed discouraged unhappy
woman frowning| female girl sad depressed discouraged unhappy
person pouting| upset
man pouting| male boy
woman pouting| female girl
person gesturing no| decline
man gesturing no| male boy nope
woman gesturing no| female girl nope
person gesturing ok| agree
man gesturing ok| men boy male blue human
woman gesturing ok| women girl female pink human
person tipping hand
man tipping hand| male boy human information
woman tipping hand| female girl human information
person raising hand| question
man raising hand| male boy
woman raising hand| female girl
deaf person| accessibility
deaf man| accessibility
deaf woman| accessibility
person bowing| respectiful sorry
man bowing| male boy
woman bowing| female girl
face palm| person facepalming disappointed
man facepalming| male boy disbelief
woman facepalming| female girl disbelief
shrug| person shrugging regardless
man shrugging| male boy confused indifferent doubt
woman shrugging| female girl confused indifferent doubt
health worker| hospital
man health worker| nurse therapist healthcare human
woman health worker| nurse therapist healthcare human
student| learn
man student| graduate human
woman student| graduate human
teacher| professor
man teacher| instructor professor human
woman teacher| instructor professor human
judge| law
man judge| justice court human
woman judge| justice court human
farmer| crops
man farmer| rancher gardener human
woman farmer| rancher gardener human
cook| food kitchen culinary
man cook| chef human
woman cook| chef human
mechanic| worker technician
man mechanic| plumber human wrench
woman mechanic| plumber human wrench
factory worker| labor
man factory worker| assembly industrial human
woman factory worker| assembly industrial human
office worker| business
man office worker| business manager human
woman office worker| business manager human
scientist| chemistry
man scientist| biologist chemist engineer physicist human
woman scientist| biologist chemist engineer physicist human
technologist| computer
man technologist| coder developer engineer programmer software human laptop computer
woman technologist| coder developer engineer programmer software human laptop computer
singer| song artist performer
man singer| rockstar entertainer human
woman singer| rockstar entertainer human
artist| painting draw creativity
man artist| painter human
woman artist| painter human
pilot| fly plane airplane
man pilot| aviator plane human
woman pilot| aviator plane human
astronaut| outerspace
man astronaut| space rocket human
woman astronaut| space rocket human
firefighter
man firefighter| fireman human
woman firefighter| fireman human
police officer
man police officer| law legal enforcement arrest 911
woman police officer| law legal enforcement arrest 911
detective| human
man detective| crime
woman detective| human spy
guard| protect
man guard| uk gb british guy royal
woman guard| uk gb british royal
ninja| ninjutsu skills japanese
construction worker| labor build
man construction worker| human wip guy build labor
woman construction worker| human wip build labor
person with crown| royalty power
prince| boy man male crown royal king
princess| girl woman female blond crown royal queen
man with turban| person wearing headdress
man wearing turban| male indian hinduism arabs
woman wearing turban| female indian hinduism arabs
man with gua pi mao| skullcap male boy chinese
woman with headscarf| female hijab mantilla tichel
man in tuxedo| couple marriage wedding groom
man in tuxedo| formal fashion
woman in tuxedo| formal fashion
bride with veil| couple marriage wedding woman
man with veil| wedding marriage
woman with veil| wedding marriage
pregnant woman| baby
pregnant man| baby belly
pregnant person| baby belly
breast-feeding| nursing baby
woman feeding baby| birth food
man feeding baby| birth food
person feeding baby| birth food
baby angel| heaven wings halo
santa claus| festival man male xmas father christmas
mrs. claus| woman female xmas
mx claus| christmas
superhero| marvel
man superhero| good superpowers
woman superhero| good heroine superpowers
supervillain| marvel
man supervillain| evil bad criminal hero superpowers
woman supervillain| evil bad criminal heroine superpowers
mage| magic
man mage| sorcerer
woman mage| witch
fairy| wings magical
man fairy
woman fairy
vampire| blood twilight
man vampire| dracula
woman vampire
merperson| sea
merman| male triton
mermaid| woman female merwoman ariel
elf| magical
man elf
woman elf
genie| magical wishes
man genie
woman genie
zombie| dead
man zombie| dracula undead walking dead
woman zombie| undead walking dead
troll| mystical monster
face massage| person getting relax
man getting massage| male boy head
woman getting massage| female girl head
haircut| person getting hairstyle
man getting haircut| male boy
woman getting haircut| female girl
pedestrian| person move
man walking| human feet steps
woman walking| human feet steps female
standing person| still
man standing| still
woman standing| still
kneeling person| pray respectful
man kneeling| pray respectful
woman kneeling| respectful pray
person with white cane| blind
man with white cane| blind
woman with white cane| blind
person in motorized wheelchair| disability accessibility
man in motorized wheelchair| disability accessibility
woman in motorized wheelchair| disability accessibility
person in manual wheelchair| disability accessibility
man in manual wheelchair| disability accessibility
woman in manual wheelchair| disability accessibility
runner| person move
man running| walking exercise race
woman running| walking exercise race female
dancer| woman dancing female girl fun
man dancing| male boy fun dancer
person in suit levitating| levitate hover jump
woman with bunny ears| people perform costume
men with bunny ears| male boys
women with bunny ears| female girls
person in steamy room| relax spa
man in steamy room| male spa steamroom sauna
woman in steamy room| female spa steamroom sauna
person climbing| sport
man climbing| sports hobby male rock
woman climbing| sports hobby female rock
fencer| person fencing sports sword
horse racing| animal betting competition gambling luck
skier| sports winter snow
snowboarder| sports winter
person golfing| sports business
man golfing| sport
woman golfing| sports business female
surfer| person surfing sport sea
man surfing| sports ocean sea summer beach
woman surfing| sports ocean sea summer beach female
rowboat| person rowing sport move
man rowing boat| sports hobby water ship
woman rowing boat| sports hobby water ship female
swimmer| person swimming sport pool
man swimming| sports exercise human athlete water summer
woman swimming| sports exercise human athlete water summer female
person bouncing ball| sports human
man bouncing ball| sport
woman bouncing ball| sports human female
person lifting weights| sports training exercise
man lifting weights| sport
woman lifting weights| sports training exercise female
bicyclist| person biking sport move
man biking| sports bike exercise hipster
woman biking| sports bike exercise hipster female
mountain bicyclist| person biking sport move
man mountain biking| transportation sports human race bike
woman mountain biking| transportation sports human race bike female
person cartwheeling| sport gymnastic
man cartwheeling| gymnastics
woman cartwheeling| gymnastics
wrestlers| people wrestling sport
men wrestling| sports wrestlers
women wrestling| sports wrestlers
water polo| person playing sport
man playing water polo| sports pool
woman playing water polo| sports pool
handball| person playing sport
man playing handball| sports
woman playing handball| sports
juggling| person performance balance
man juggling| juggle balance skill multitask
woman juggling| juggle balance skill multitask
person in lotus position| meditate
man in lotus position| male meditation yoga serenity zen mindfulness
woman in lotus position| female meditation yoga serenity zen mindfulness
bath| person taking clean shower bathroom
person in bed| rest
people holding hands| friendship
women holding hands| pair friendship couple love like female people human
man and woman holding hands| pair people human love date dating like affection valentines marriage
men holding hands| pair couple love like bromance friendship people human
kiss| pair valentines love like dating marriage
kiss: woman, man| love
kiss: man, man| pair valentines love like dating marriage
kiss: woman, woman| pair valentines love like dating marriage
couple with heart| pair love like affection human dating valentines marriage
couple with heart: woman, man| love
couple with heart: man, man| pair love like affection human dating valentines marriage
couple with heart: woman, woman| pair love like affection human dating valentines marriage
family| home parents child mom dad father mother people human
family: man, woman, boy| love
family: man, woman, girl| home parents people human child
family: man, woman, girl, boy| home parents people human children
family: man, woman, boy, boy| home parents people human children
family: man, woman, girl, girl| home parents people human children
family: man, man, boy| home parents people human children
family: man, man, girl| home parents people human children
family: man, man, girl, boy| home parents people human children
family: man, man, boy, boy| home parents people human children
family: man, man, girl, girl| home parents people human children
family: woman, woman, boy| home parents people human children
family: woman, woman, girl| home parents people human children
family: woman, woman, girl, boy| home parents people human children
family: woman, woman, boy, boy| home parents people human children
family: woman, woman, girl, girl| home parents people human children
family: man, boy| home parent people human child
family: man, boy, boy| home parent people human children
family: man, girl| home parent people human child
family: man, girl, boy| home parent people human children
family: man, girl, girl| home parent people human children
family: woman, boy| home parent people human child
family: woman, boy, boy| home parent people human children
family: woman, girl| home parent people human child
family: woman, girl, boy| home parent people human children
family: woman, girl, girl| home parent people human children
speaking head| user person human sing say talk
bust in silhouette| user person human
busts in silhouette| user person human group team meeting
people hugging| care
footprints| feet tracking walking beach
monkey face| animal nature circus
monkey| animal nature banana circus
gorilla| animal nature circus
orangutan| animal
dog face| animal friend nature woof puppy pet faithful
dog| animal nature friend doge pet faithful
guide dog| animal blind
service dog| blind animal
poodle| dog animal 101 nature pet
wolf| animal nature wild
fox| animal nature
raccoon| animal nature
cat face| animal meow nature pet kitten
cat| animal meow pet cats
black cat| superstition luck
lion| animal nature
tiger face| animal cat danger wild nature roar
tiger| animal nature roar
leopard| animal nature
horse face| animal brown nature
moose| shrek canada sweden sven cool
donkey| eeyore mule
horse| animal gamble luck
unicorn| animal nature mystical
zebra| animal nature stripes safari
deer| animal nature horns venison
bison| ox
cow face| beef ox animal nature moo milk
ox| animal cow beef
water buffalo| animal nature ox cow
cow| beef ox animal nature moo milk
pig face| animal oink nature
pig| animal nature
boar| animal nature
pig nose| animal oink
ram| animal sheep nature
ewe| animal nature wool shipit
goat| animal nature
camel| animal hot desert hump
bactrian camel| two hump animal nature hot desert
llama| animal nature alpaca
giraffe| animal nature spots safari
elephant| animal nature nose th circus
mammoth| elephant tusks
rhinoceros| animal nature horn
hippopotamus| animal nature
mouse face| animal nature cheese wedge rodent
mouse| animal nature rodent
rat| animal mouse rodent
hamster| animal nature
rabbit face| animal nature pet spring magic bunny
rabbit| animal nature pet magic spring
chipmunk| animal nature rodent squirrel
beaver| animal rodent
hedgehog| animal nature spiny
bat| animal nature blind vampire
bear| animal nature wild
polar bear| animal arctic
koala| animal nature
panda| animal nature
sloth| animal
otter| animal
skunk| animal
kangaroo| animal nature australia joey hop marsupial
badger| animal nature honey
paw prints| animal tracking footprints dog cat pet
turkey| animal bird
chicken| animal cluck nature bird
rooster| animal nature chicken
hatching chick| animal chicken egg born baby bird
baby chick| animal chicken bird
front-facing baby chick| animal chicken bird
bird| animal nature fly tweet spring
penguin| animal nature
dove| animal bird
eagle| animal nature bird
duck| animal nature bird mallard
swan| animal nature bird
owl| animal nature bird hoot
dodo| animal bird
feather| bird fly
flamingo| animal
peacock| animal nature peahen bird
parrot| animal nature bird pirate talk
wing| angel birds flying
black bird| crow
goose| silly jemima goosebumps
frog| animal nature croak toad
crocodile| animal nature reptile lizard alligator
turtle| animal slow nature tortoise
lizard| animal nature reptile
snake| animal evil nature hiss python
dragon face| animal myth nature chinese green
dragon| animal myth nature chinese green
sauropod| animal nature dinosaur brachiosaurus brontosaurus diplodocus extinct
t-rex| animal nature dinosaur tyrannosaurus extinct
spouting whale| animal nature sea ocean
whale| animal nature sea ocean
dolphin| animal nature fish sea ocean fins beach
seal| animal creature
fish| animal food nature
tropical fish| animal swim ocean beach nemo
blowfish| animal nature food sea ocean
shark| animal nature fish sea ocean jaws fins beach
octopus| animal creature ocean sea nature beach
spiral shell| nature sea beach
coral| ocean sea reef
jellyfish| sting tentacles
snail| slow animal shell
butterfly| animal insect nature caterpillar
bug| animal insect nature worm
ant| animal insect nature bug
honeybee| animal insect nature bug spring
beetle| insect
lady beetle| animal insect nature
cricket| animal chirp
cockroach| insect pests
spider| animal arachnid
spider web| animal insect arachnid silk
scorpion| animal arachnid
mosquito| animal nature insect malaria
fly| insect
worm| animal
microbe| amoeba bacteria germs virus covid
bouquet| flowers nature spring
cherry blossom| nature plant spring flower
white flower| japanese spring
lotus| flower calm meditation
rosette| flower decoration military
rose| flowers valentines love spring
wilted flower| plant nature rose
hibiscus| plant vegetable flowers beach
sunflower| nature plant fall
blossom| nature flowers yellow
tulip| flowers plant nature summer spring
hyacinth| flower lavender
seedling| plant nature grass lawn spring
potted plant| greenery house
evergreen tree| plant nature
deciduous tree| plant nature
palm tree| plant vegetable nature summer beach mojito tropical
cactus| vegetable plant nature
ear of rice| sheaf nature plant
herb| vegetable plant medicine weed grass lawn
shamrock| vegetable plant nature irish clover
four leaf clover| vegetable plant nature lucky irish
maple leaf| nature plant vegetable ca fall
fallen leaf| nature plant vegetable leaves
leaf fluttering in wind| nature plant tree vegetable grass lawn spring
empty nest| bird
nest with eggs| bird
mushroom| plant vegetable
grapes| fruit food wine
melon| fruit nature food
watermelon| fruit food picnic summer
tangerine| food fruit nature orange
lemon| fruit nature
banana| fruit food monkey
pineapple| fruit nature food
mango| fruit food tropical
red apple| fruit mac school
green apple| fruit nature
pear| fruit nature food
peach| fruit nature food
cherries| food fruit
strawberry| fruit food nature
blueberries| fruit
kiwifruit| food
tomato| fruit vegetable nature food
olive| fruit
coconut| fruit nature food palm
avocado| fruit food
eggplant| vegetable nature food aubergine
potato| food tuber vegatable starch
carrot| vegetable food orange
ear of corn| food vegetable plant
hot pepper| food spicy chilli chili
bell pepper| fruit plant
cucumber| fruit food pickle
leafy green| food vegetable plant bok choy cabbage kale lettuce
broccoli| fruit food vegetable
garlic| food spice cook
onion| cook food spice
peanuts| food
beans| food
chestnut| food squirrel
ginger root| spice yellow cooking gingerbread
pea pod| cozy green
bread| food wheat breakfast toast
croissant| food bread french
baguette bread| food french france bakery
flatbread| flour food bakery
pretzel| food bread twisted germany bakery
bagel| food bread bakery schmear jewish
pancakes| food breakfast flapjacks hotcakes brunch
waffle| food breakfast brunch
cheese wedge| food chadder swiss
meat on bone| good food drumstick
poultry leg| food meat drumstick bird chicken turkey
cut of meat| food cow chop lambchop porkchop
bacon| food breakfast pork pig meat brunch
hamburger| meat fast food beef cheeseburger mcdonalds king
french fries| chips snack fast food potato
pizza| food party italy
hot dog| food frankfurter america
sandwich| food lunch bread toast bakery
taco| food mexican
burrito| food mexican
tamale| food masa
stuffed flatbread| food gyro mediterranean
falafel| food mediterranean
egg| food chicken breakfast
cooking| food breakfast kitchen skillet
shallow pan of food| cooking casserole paella skillet
pot of food| meat soup hot
fondue| cheese pot food
bowl with spoon| food breakfast cereal oatmeal porridge
green salad| food healthy lettuce vegetable
popcorn| food movie theater films snack drama
butter| food cook
salt| condiment shaker
canned food| soup tomatoes
bento box| food japanese lunch
rice cracker| food japanese snack
rice ball| food japanese
cooked rice| food asian
curry rice| food spicy hot indian
steaming bowl| food japanese noodle chopsticks
spaghetti| food italian pasta noodle
roasted sweet potato| food nature plant
oden| food japanese
sushi| food fish japanese rice
fried shrimp| food animal appetizer summer
fish cake with swirl| food japan sea beach narutomaki pink kamaboko surimi ramen
moon cake| food autumn dessert
dango| food dessert sweet japanese barbecue meat
dumpling| food empanada pierogi potsticker gyoza
fortune cookie| food prophecy dessert
takeout box| food leftovers
crab| animal crustacean
lobster| animal nature bisque claws seafood
shrimp| animal ocean nature seafood
squid| animal nature ocean sea
oyster| food
soft ice cream| food hot dessert summer
shaved ice| hot dessert summer
ice cream| food hot dessert
doughnut| food dessert snack sweet donut
cookie| food snack oreo chocolate sweet dessert
birthday cake| food dessert
shortcake| food dessert
cupcake| food dessert bakery sweet
pie| food dessert pastry
chocolate bar| food snack dessert sweet
candy| snack dessert sweet lolly
lollipop| food snack candy sweet
custard| dessert food
honey pot| bees sweet kitchen
baby bottle| food container milk
glass of milk| beverage drink cow
hot beverage| caffeine latte espresso mug
teapot| drink hot
teacup without handle| drink bowl breakfast green british
sake| wine drink drunk beverage japanese alcohol booze
bottle with popping cork| drink wine celebration
wine glass| drink beverage drunk alcohol booze
cocktail glass| drink drunk alcohol beverage booze mojito
tropical drink| beverage cocktail summer beach alcohol booze mojito
beer mug| relax beverage drink drunk party pub summer alcohol booze
clinking beer mugs| relax beverage drink drunk party pub summer alcohol booze
clinking glasses| beverage drink party alcohol celebrate cheers wine champagne toast
tumbler glass| drink beverage drunk alcohol liquor booze bourbon scotch whisky shot
pouring liquid| cup water
cup with straw| drink soda
bubble tea| taiwan boba milk straw
beverage box| drink
mate| tea beverage
ice| water cold
chopsticks| food
fork and knife with plate| food eat meal lunch dinner restaurant
fork and knife| cutlery kitchen
spoon| cutlery kitchen tableware
hocho| kitchen blade cutlery weapon
jar| container sauce
amphora| vase jar
earth globe europe-africa| showing world international
earth globe americas| showing world usa international
earth globe asia-australia| showing world east international
globe with meridians| earth international world internet interweb i18n
world map| location direction
map of japan| nation country japanese asia
compass| magnetic navigation orienteering
snow-capped mountain| photo nature environment winter cold
mountain| photo nature environment
volcano| photo nature disaster
mount fuji| photo mountain nature japanese
camping| photo outdoors tent
beach with umbrella| weather summer sunny sand mojito holiday vacation
desert| photo warm saharah
desert island| photo tropical mojito
national park| photo environment nature
stadium| photo place sports concert venue
classical building| art culture history
building construction| wip working progress
brick
rock| stone
wood| nature timber trunk
hut| house structure
houses| photo
derelict house| abandon evict broken
house| building home
house with garden| home plant nature
office building| bureau work
japanese post office| building envelope communication
post office| building email
hospital| building health surgery doctor
bank| building money sales cash business enterprise
hotel| building accomodation checkin
love hotel| like affection dating
convenience store| building shopping groceries
school| building student education learn teach
department store| building shopping mall
factory| building industry pollution smoke
japanese castle| photo building
castle| building royalty history
wedding| love like affection couple marriage bride groom
tokyo tower| photo japanese
statue of liberty| american newyork
church| building religion christ
mosque| islam worship minaret
hindu temple| religion
synagogue| judaism worship temple jewish
shinto shrine| temple japan kyoto
kaaba| mecca mosque islam
fountain| photo summer water fresh
tent| photo camping outdoors
foggy| photo mountain
night with stars| evening city downtown
cityscape| photo night life urban
sunrise over mountains| view vacation photo
sunrise| morning view vacation photo good morning
cityscape at dusk| photo evening sky buildings
sunset| photo good morning dawn
bridge at night| photo sanfrancisco
hot springs| bath warm relax
carousel horse| photo carnival
playground slide| fun park
ferris wheel| photo carnival londoneye
roller coaster| carnival playground photo fun
barber pole| hair salon style
circus tent| festival carnival party
locomotive| transportation vehicle train
railway car| transportation vehicle
high-speed train| transportation vehicle
bullet train| transportation vehicle speed fast public travel
train| transportation vehicle
metro| transportation blue square mrt underground tube
light rail| transportation vehicle
station| transportation vehicle public
tram| transportation vehicle
monorail| transportation vehicle
mountain railway| transportation vehicle
tram car| transportation vehicle carriage public travel
bus| car vehicle transportation
oncoming bus| vehicle transportation
trolleybus| bart transportation vehicle
minibus| vehicle car transportation
ambulance| health 911 hospital
fire engine| transportation cars vehicle
police car| vehicle cars transportation law legal enforcement
oncoming police car| vehicle law legal enforcement 911
taxi| uber vehicle cars transportation
oncoming taxi| vehicle cars uber
automobile| transportation vehicle
oncoming automobile| car vehicle transportation
recreational vehicle| sport utility transportation
pickup truck| car transportation
delivery truck| cars transportation
articulated lorry| vehicle cars transportation express
tractor| vehicle car farming agriculture
racing car| sports race fast formula f1
motorcycle| race sports fast
motor scooter| vehicle vespa sasha
manual wheelchair| accessibility
motorized wheelchair| accessibility
auto rickshaw| move transportation
bicycle| sports exercise hipster
scooter| kick vehicle razor
skateboard
roller skate| footwear sports
bus stop| transportation wait
motorway| road cupertino interstate highway
railway track| train transportation
oil drum| barrell
fuel pump| gas station petroleum
wheel| car transport
police car light| ambulance 911 emergency alert error pinged law legal urgent
horizontal traffic light| transportation signal
vertical traffic light| transportation driving
stop sign
construction| wip progress caution warning
anchor| ship ferry sea boat
ring buoy| life saver preserver
sailboat| ship summer transportation water sailing
canoe| boat paddle water ship
speedboat| ship transportation vehicle summer
passenger ship| yacht cruise ferry
ferry| boat ship yacht
motor boat| ship
ship| transportation titanic deploy
airplane| vehicle transportation flight fly
small airplane| flight transportation fly vehicle
airplane departure| airport flight landing
airplane arrival| airport flight boarding
parachute| fly glide
seat| sit airplane transport bus flight fly
helicopter| transportation vehicle fly
suspension railway| vehicle transportation
mountain cableway| transportation vehicle ski
aerial tramway| transportation vehicle ski
satellite| communication gps orbit spaceflight nasa iss
rocket| launch ship staffmode nasa outer space fly
flying saucer| transportation vehicle ufo
bellhop bell| service
luggage| packing travel
hourglass| done time clock oldschool limit exam quiz test
hourglass not done| oldschool time countdown
watch| time accessories
alarm clock| time wake
stopwatch| time deadline
timer clock| alarm
mantelpiece clock| time
twelve o'clock| 00:00 0000 12:00 1200 time noon midnight midday late early schedule
twelve-thirty| 00:30 0030 12:30 time late early schedule
one o'clock| 1:00 100 13:00 1300 time late early schedule
one-thirty| 1:30 13:30 1330 time late early schedule
two o'clock| 2:00 200 14:00 1400 time late early schedule
two-thirty| 2:30 14:30 1430 time late early schedule
three o'clock| 3:00 300 15:00 1500 time late early schedule
three-thirty| 3:30 15:30 1530 time late early schedule
four o'clock| 4:00 400 16:00 1600 time late early schedule
four-thirty| 4:30 16:30 1630 time late early schedule
five o'clock| 5:00 500 17:00 1700 time late early schedule
five-thirty| 5:30 17:30 1730 time late early schedule
six o'clock| 6:00 600 18:00 1800 time late early schedule dawn dusk
six-thirty| 6:30 18:30 1830 time late early schedule
seven o'clock| 7:00 700 19:00 1900 time late early schedule
seven-thirty| 7:30 19:30 1930 time late early schedule
eight o'clock| 8:00 800 20:00 2000 time late early schedule
eight-thirty| 8:30 20:30 2030 time late early schedule
nine o'clock| 9:00 900 21:00 2100 time late early schedule
nine-thirty| 9:30 21:30 2130 time late early schedule
ten o'clock| 10:00 1000 22:00 2200 time late early schedule
ten-thirty| 10:30 22:30 2230 time late early schedule
eleven o'clock| 11:00 1100 23:00 2300 time late early schedule
eleven-thirty| 11:30 23:30 2330 time late early schedule
new moon| nature twilight planet space night evening sleep
waxing crescent moon| nature twilight planet space night evening sleep
first quarter moon| nature twilight planet space night evening sleep
waxing gibbous moon| nature night sky gray twilight planet space evening sleep
full moon| nature yellow twilight planet space night evening sleep
waning gibbous moon| nature twilight planet space night evening sleep waxing
last quarter moon| nature twilight planet space night evening sleep
waning crescent moon| nature twilight planet space night evening sleep
crescent moon| night sleep sky evening magic good night goodnight
new moon face| nature twilight planet space night evening sleep
first quarter moon face| nature twilight planet space night evening sleep
last quarter moon face| nature twilight planet space night evening sleep
thermometer| weather temperature hot cold
sun| weather nature brightness summer beach spring
full moon face| nature twilight planet space night evening sleep
sun with face| nature morning sky
ringed planet| outerspace
star| night yellow
glowing star| night sparkle awesome good magic
shooting star| night photo
milky way| photo space stars
cloud| weather sky
sun behind cloud| weather nature cloudy morning fall spring
cloud with lightning and rain| weather
sun behind small cloud| weather
sun behind large cloud| weather
sun behind rain cloud| weather
cloud with rain| weather
cloud with snow| weather
cloud with lightning| weather thunder
tornado| weather cyclone twister
fog| weather
wind face| gust air
cyclone| weather swirl blue cloud vortex spiral whirlpool spin tornado hurricane typhoon
rainbow| nature happy unicorn face photo sky spring
closed umbrella| weather rain drizzle
umbrella| weather spring
umbrella with rain drops| rainy weather spring
umbrella on ground| weather summer
high voltage| thunder weather lightning bolt fast
snowflake| winter season cold weather christmas xmas
snowman| winter season cold weather christmas xmas frozen
snowman without snow| winter season cold weather christmas xmas frozen
comet| space
fire| hot cook flame
droplet| water drip faucet spring
water wave| sea nature tsunami disaster
jack-o-lantern| halloween light pumpkin creepy fall
christmas tree| festival vacation december xmas celebration
fireworks| photo festival carnival congratulations
sparkler| stars night shine
firecracker| dynamite boom explode explosion explosive
sparkles| stars shine shiny cool awesome good magic
balloon| party celebration birthday circus
party popper| congratulations birthday magic circus celebration congrats
confetti ball| festival party birthday circus
tanabata tree| plant nature branch summer bamboo wish star festival tanzaku
pine decoration| japanese plant nature vegetable panda new years
japanese dolls| toy kimono
carp streamer| fish japanese koinobori banner
wind chime| nature ding spring bell
moon viewing ceremony| photo japan asia tsukimi
red envelope| gift
ribbon| decoration pink girl bowtie
wrapped gift| present birthday christmas xmas
reminder ribbon| sports cause support awareness
admission tickets| sports concert entrance
ticket| event concert pass
military medal| award winning army
trophy| win award contest place ftw ceremony
sports medal| award winning
1st place medal| award winning
2nd place medal| award
3rd place medal| award
soccer ball| sports football
baseball| sports balls
softball| sports balls
basketball| sports balls nba
volleyball| sports balls
american football| sports balls nfl
rugby football| sports team
tennis| sports balls green
flying disc| sports frisbee ultimate
bowling| sports fun play
cricket game| sports
field hockey| sports
ice hockey| sports
lacrosse| sports ball stick
ping pong| sports pingpong
badminton| sports
boxing glove| sports fighting
martial arts uniform| judo karate taekwondo
goal net| sports
flag in hole| sports business summer
ice skate| sports
fishing pole| food hobby summer
diving mask| sport ocean
running shirt| play pageant
skis| sports winter cold snow
sled| sleigh luge toboggan
curling stone| sports
bullseye| direct hit game play bar target
yo-yo| toy
kite| wind fly
pistol| violence weapon revolver
billiards| pool hobby game luck magic
crystal ball| disco party magic circus fortune teller
magic wand| supernature power
video game| play console ps4 controller
joystick| game play
slot machine| bet gamble vegas fruit luck casino
game die| dice random tabletop play luck
puzzle piece| interlocking
teddy bear| plush stuffed
pinata| mexico candy celebration
mirror ball| disco dance party
nesting dolls| matryoshka toy
spade suit| poker cards suits magic
heart suit| poker cards magic suits
diamond suit| poker cards magic suits
club suit| poker cards magic suits
chess pawn| expendable
joker| poker cards game play magic
mahjong red dragon| game play chinese kanji
flower playing cards| game sunset red
performing arts| acting theater drama
framed picture| photography
artist palette| design paint draw colors
thread| needle sewing spool string
sewing needle| stitches
yarn| ball crochet knit
knot| rope scout
glasses| fashion accessories eyesight nerdy dork geek
sunglasses| face cool accessories
goggles| eyes protection safety
lab coat| doctor experiment scientist chemist
safety vest| protection
necktie| shirt suitup formal fashion cloth business
t-shirt| fashion cloth casual tee
jeans| fashion shopping
scarf| neck winter clothes
gloves| hands winter clothes
coat| jacket
socks| stockings clothes
dress| clothes fashion shopping
kimono| dress fashion women female japanese
sari| dress
one-piece swimsuit| fashion
briefs| clothing
shorts| clothing
bikini| swimming female woman girl fashion beach summer
womans clothes| fashion shopping bags female
folding hand fan| flamenco hot
purse| fashion accessories money sales shopping
handbag| fashion accessory accessories shopping
pouch| clutch bag accessories shopping
shopping bags| mall buy purchase
backpack| student education bag
thong sandal| footwear summer
mans shoe| fashion male
running shoe| shoes sports sneakers
hiking boot| backpacking camping
flat shoe| ballet slip slipper
high-heeled shoe| fashion shoes female pumps stiletto
womans sandal| shoes fashion flip flops
ballet shoes| dance
womans boots| shoes fashion
hair pick| afro comb
crown| king kod leader royalty lord
womans hat| fashion accessories female lady spring
top hat| magic gentleman classy circus
graduation cap| school college degree university hat legal learn education
billed cap| baseball
military helmet| army protection
rescue worker's helmet| construction build
prayer beads| dhikr religious
lipstick| female girl fashion woman
ring| wedding propose marriage valentines diamond fashion jewelry gem engagement
gem stone| blue ruby diamond jewelry
muted speaker| sound volume silence quiet
speaker| low volume sound silence broadcast
speaker medium volume| broadcast
speaker high volume| noise noisy broadcast
loudspeaker| volume sound
megaphone| sound speaker volume
postal horn| instrument music
bell| sound notification christmas xmas chime
bell with slash| sound volume mute quiet silent
musical score| treble clef compose
musical note| score tone sound
musical notes| score
studio microphone| sing recording artist talkshow
level slider| scale
control knobs| dial
microphone| sound music pa sing talkshow
headphone| music score gadgets
radio| communication music podcast program
saxophone| music instrument jazz blues
accordion| music
guitar| music instrument
musical keyboard| piano instrument compose
trumpet| music brass
violin| music instrument orchestra symphony
banjo| music instructment
drum| music instrument snare
long drum| music
maracas| music instrument percussion
flute| bamboo music instrument pied piper
mobile phone| technology apple gadgets dial
mobile phone with arrow| iphone incoming
telephone| technology communication dial
telephone receiver| technology communication dial
pager| bbcall oldschool 90s
fax machine| communication technology
battery| power energy sustain
low battery| drained dead
electric plug| charger power
laptop| technology screen display monitor
desktop computer| technology computing screen
printer| paper ink
keyboard| technology computer type input text
computer mouse| click
trackball| technology trackpad
minidisc| computer disk technology record data 90s
floppy disk| oldschool technology save 90s 80s
optical disc| disk technology dvd 90s
dvd| cd disk disc
abacus| calculation
movie camera| film record
film frames| movie
film projector| video tape record movie
clapper board| movie film record
television| technology program oldschool show
camera| gadgets photography
camera with flash| photography gadgets
video camera| film record
videocassette| record oldschool 90s 80s
magnifying glass tilted left| search zoom find detective
magnifying glass tilted right| search zoom find detective
candle| fire wax
light bulb| electricity idea
flashlight| dark camping sight night
izakaya lantern| red paper light halloween spooky
diya lamp| lighting
notebook with decorative cover| classroom notes record paper study
closed book| read library knowledge textbook learn
open book| read library knowledge literature learn study
green book| read library knowledge study
blue book| read library knowledge learn study
orange book| read library knowledge textbook study
books| literature library study
notebook| stationery record notes paper study
ledger| notes paper
page with curl| documents office paper
scroll| documents ancient history paper
page facing up| documents office paper information
newspaper| press headline
rolled-up newspaper| press headline
bookmark tabs| favorite save order tidy
bookmark| favorite label save
label| sale tag
money bag| dollar payment coins sale
coin| money currency
yen banknote| money sales japanese dollar currency
dollar banknote| money sales bill currency
euro banknote| money sales dollar currency
pound banknote| british sterling money sales bills uk england currency
money with wings| dollar bills payment sale
credit card| money sales dollar bill payment shopping
receipt| accounting expenses
chart increasing with yen| green square graph presentation stats
envelope| letter postal inbox communication
e-mail| communication inbox
incoming envelope| email inbox
envelope with arrow| email communication
outbox tray| inbox email
inbox tray| email documents
package| mail gift cardboard box moving
closed mailbox with raised flag| email inbox communication
closed mailbox with lowered flag| email communication inbox
open mailbox with raised flag| email inbox communication
open mailbox with lowered flag| email inbox
postbox| email letter envelope
ballot box with ballot| election vote
pencil| stationery write paper writing school study
black nib| pen stationery writing write
fountain pen| stationery writing write
pen| stationery writing write
paintbrush| drawing creativity art
crayon| drawing creativity
memo| write documents stationery paper writing legal exam quiz test study compose
briefcase| business documents work law legal job career
file folder| documents business office
open file folder| documents load
card index dividers| organizing business stationery
calendar| schedule meeting
tear-off calendar| schedule date planning
spiral notepad| memo stationery
spiral calendar| date schedule planning
card index| business stationery
chart increasing| graph presentation stats recovery business economics money sales good success
chart decreasing| graph presentation stats recession business economics money sales bad failure
bar chart| graph presentation stats
clipboard| stationery documents
pushpin| stationery mark here
round pushpin| stationery location map here
paperclip| documents stationery
linked paperclips| documents stationery
straight ruler| stationery calculate length math school drawing architect sketch
triangular ruler| stationery math architect sketch
scissors| stationery cut
card file box| business stationery
file cabinet| filing organizing
wastebasket| bin trash rubbish garbage toss
lock| locked security password padlock
unlocked| privacy security
locked with pen| security secret
locked with key| security privacy
key| lock door password
old key| lock door password
hammer| tools build create
axe| tool chop cut
pick| tools dig
hammer and pick| tools build create
hammer and wrench| tools build create
dagger| weapon
crossed swords| weapon
bomb| boom explode explosion terrorism
boomerang| weapon
bow and arrow| sports
shield| protection security
carpentry saw| cut chop
wrench| tools diy ikea fix maintainer
screwdriver| tools
nut and bolt| handy tools fix
gear| cog
clamp| tool
balance scale| law fairness weight
white cane| accessibility
link| rings url
chains| lock arrest
hook| tools
toolbox| tools diy fix maintainer mechanic
magnet| attraction magnetic
ladder| tools
alembic| distilling science experiment chemistry
test tube| chemistry experiment lab science
petri dish| bacteria biology culture lab
dna| biologist genetics life
microscope| laboratory experiment zoomin science study
telescope| stars space zoom science astronomy
satellite antenna| communication future radio space
syringe| health hospital drugs blood medicine needle doctor nurse
drop of blood| period hurt harm wound
pill| health medicine doctor pharmacy drug
adhesive bandage| heal
crutch| accessibility assist
stethoscope| health
x-ray| skeleton medicine
door| house entry exit
elevator| lift
mirror| reflection
window| scenery
bed| sleep rest
couch and lamp| read chill
chair| sit furniture
toilet| restroom wc washroom bathroom potty
plunger| toilet
shower| clean water bathroom
bathtub| clean shower bathroom
mouse trap| cheese
razor| cut
lotion bottle| moisturizer sunscreen
safety pin| diaper
broom| cleaning sweeping witch
basket| laundry
roll of paper
bucket| water container
soap| bar bathing cleaning lather
bubbles| soap fun carbonation sparkling
toothbrush| hygiene dental
sponge| absorbing cleaning porous
fire extinguisher| quench
shopping cart
cigarette| kills tobacco joint smoke
coffin| vampire dead die death rip graveyard cemetery casket funeral box
headstone| death rip grave
funeral urn| dead die death rip ashes
nazar amulet| bead charm
hamsa| religion protection
moai| rock easter island
placard| announcement
identification card| document
atm sign| money sales cash blue square payment bank
litter in bin sign| blue square human info
potable water| blue square liquid restroom cleaning faucet
wheelchair symbol| blue square disabled accessibility
men's room| toilet restroom wc blue square gender male
women's room| purple square woman female toilet loo restroom gender
restroom| blue square toilet refresh wc gender
baby symbol| orange square child
water closet| toilet restroom blue square
passport control| custom blue square
customs| passport border blue square
baggage claim| blue square airport transport
left luggage| blue square travel
warning| exclamation wip alert error problem issue
children crossing| school warning danger sign driving yellow diamond
no entry| limit security privacy bad denied stop circle
prohibited| forbid stop limit denied disallow circle
no bicycles| cyclist prohibited circle
no smoking| cigarette blue square smell smoke
no littering| trash bin garbage circle
non-potable water| drink faucet tap circle
no pedestrians| rules crossing walking circle
no mobile phones| iphone mute circle
no one under eighteen| 18 drink pub night minor circle
radioactive| nuclear danger
biohazard| danger
up arrow| blue square continue top direction
up-right arrow| blue square point direction diagonal northeast
right arrow| blue square next
south east arrow| down blue square direction diagonal southeast
down arrow| blue square direction bottom
down-left arrow| blue square direction diagonal southwest
left arrow| blue square previous back
up-left arrow| blue square point direction diagonal northwest
up down arrow| blue square direction way vertical
left right arrow| shape direction horizontal sideways
right arrow curving left| back return blue square undo enter
left arrow curving right| blue square return rotate direction
right arrow curving up| blue square direction top
right arrow curving down| blue square direction bottom
clockwise vertical arrows| sync cycle round repeat
counterclockwise arrows button| blue square sync cycle
back arrow| words return
end arrow| words
on! arrow| words
soon arrow| words
top arrow| words blue square
place of worship| religion church temple prayer
atom symbol| science physics chemistry
om| hinduism buddhism sikhism jainism
star of david| judaism
wheel of dharma| hinduism buddhism sikhism jainism
yin yang| balance
latin cross| christianity
orthodox cross| suppedaneum religion
star and crescent| islam
peace symbol| hippie
menorah| hanukkah candles jewish
dotted six-pointed star| purple square religion jewish hexagram
khanda| sikhism religion
aries| sign purple square zodiac astrology
taurus| purple square sign zodiac astrology
gemini| sign zodiac purple square astrology
cancer| sign zodiac purple square astrology
leo| sign purple square zodiac astrology
virgo| sign zodiac purple square astrology
libra| sign purple square zodiac astrology
scorpio| sign zodiac purple square astrology
sagittarius| sign zodiac purple square astrology
capricorn| sign zodiac purple square astrology
aquarius| sign purple square zodiac astrology
pisces| purple square sign zodiac astrology
ophiuchus| sign purple square constellation astrology
shuffle tracks button| blue square music random
repeat button| loop record
repeat single button| blue square loop
play button| blue square right direction
fast-forward button| blue square play speed continue
next track button| forward blue square
play or pause button| blue square
reverse button| blue square left direction
fast reverse button| play blue square
last track button| backward
upwards button| blue square triangle direction point forward top
fast up button| blue square direction top
downwards button| blue square direction bottom
fast down button| blue square direction bottom
pause button| blue square
stop button| blue
record button| blue square
eject button| blue square
cinema| blue square record film movie curtain stage theater
dim button| sun afternoon warm summer
bright button| sun light
antenna bars| blue square reception phone internet connection wifi bluetooth
wireless| wifi internet contactless signal
vibration mode| orange square phone
mobile phone off| mute orange square silence quiet
female sign| woman women lady girl
male sign| man boy men
transgender symbol| lgbtq
multiply| sign math calculation
plus| math calculation addition more increase
minus| math calculation subtract less
divide| math calculation
heavy equals sign| math
infinity| forever
double exclamation mark| surprise
exclamation question mark| wat punctuation surprise
red question mark| doubt confused
white question mark| doubts gray huh confused
white exclamation mark| surprise punctuation gray wow warning
red exclamation mark| danger surprise punctuation wow warning important
wavy dash| draw line moustache mustache squiggle scribble
currency exchange| money sales dollar travel
heavy dollar sign| money sales payment currency buck
medical symbol| health hospital
recycling symbol| arrow environment garbage trash
fleur-de-lis| decorative scout
trident emblem| weapon spear
name badge| fire forbid
japanese symbol for beginner| badge shield
hollow red circle| round
check mark button| green square ok agree vote election answer tick done
check box with check| ok agree confirm black square vote election yes tick
check mark| ok nike answer yes tick
cross mark| no delete remove cancel red wrong
cross mark button| green no deny
curly loop| scribble draw shape squiggle
double curly loop| tape cassette
part alternation mark| graph presentation stats business economics bad
eight spoked asterisk| star sparkle green square
eight-pointed star| orange square shape polygon
sparkle| stars green square awesome good fireworks
copyright| ip license circle law legal
registered| alphabet circle
trade mark| trademark brand law legal
hash key| keycap symbol blue square twitter
keycap: *
keycap 0| numbers blue square null
keycap 1| blue square numbers
keycap 2| numbers prime blue square
keycap 3| numbers prime blue square
keycap 4| numbers blue square
keycap 5| numbers blue square prime
keycap 6| numbers blue square
keycap 7| numbers blue square prime
keycap 8| blue square numbers
keycap 9| blue square numbers
keycap 10| numbers blue square
input latin uppercase| alphabet words blue square
input latin lowercase| blue square alphabet
input symbols| blue square music note ampersand percent glyphs characters
input latin letters| blue square alphabet
a button (blood type)| red square alphabet letter
negative squared ab| button alphabet
b button (blood type)| red square alphabet letter
cl button| alphabet words red square
cool button| words blue square
free button| blue square words
information| blue square alphabet letter
id button| purple square words
circled m| alphabet blue letter
new button| blue square words start
ng button| blue square words shape icon
o button (blood type)| alphabet red square letter
ok button| good agree yes blue square
p button| cars blue square alphabet letter
sos button| help red square words emergency 911
up! button| blue square above high
vs button| words orange square
squared katakana koko| japanese here button blue destination
squared katakana sa| japanese service charge button blue
japanese “monthly amount” button| chinese moon orange square kanji
squared cjk unified ideograph-6709| japanese not free charge button orange chinese have kanji
japanese “reserved” button| chinese point green square kanji
japanese “bargain” button| chinese kanji obtain get circle
japanese “discount” button| cut divide chinese kanji pink square
japanese “free of charge” button| nothing chinese kanji orange square
japanese “prohibited” button| kanji chinese forbidden limit restricted red square
circled ideograph accept| japanese acceptable button ok good chinese kanji agree yes orange
japanese “application” button| chinese kanji orange square
japanese “passing grade” button| chinese join kanji red square
japanese “vacancy” button| kanji chinese empty sky blue square
circled ideograph congratulation| japanese button chinese kanji red
circled ideograph secret| japanese button privacy chinese sshh kanji red
squared cjk unified ideograph-55b6| japanese open business button opening hours orange
japanese “no vacancy” button| full chinese red square kanji
red circle| shape error danger
orange circle| round
yellow circle| round
green circle| round
blue circle| shape icon button
purple circle| round
brown circle| round
black circle| shape button round
white circle| shape round
red square
orange square
yellow square
green square
blue square
purple square
brown square
black large square| shape icon button
white large square| shape icon stone button
black medium square| shape button icon
white medium square| shape stone icon
black medium small square| icon shape button
white medium small square| shape stone icon button
black small square| shape icon
white small square| shape icon
large orange diamond| shape jewel gem
large blue diamond| shape jewel gem
small orange diamond| shape jewel gem
small blue diamond| shape jewel gem
red triangle pointed up| shape direction top
red triangle pointed down| shape direction bottom
diamond with a dot| jewel blue gem crystal fancy
radio button| input old music circle
white square button| shape input
black square button| shape input frame
chequered flag| contest finishline race gokart
triangular flag| mark milestone place
crossed flags| japanese nation country border
black flag| pirate
white flag| losing loser lost surrender give up fail
rainbow flag| pride gay lgbt glbt queer homosexual lesbian bisexual transgender
transgender flag| lgbtq
pirate flag| skull crossbones banner
ascension island flag
andorra flag| nation country banner
united arab emirates flag| nation country banner
afghanistan flag| nation country banner
antigua & barbuda flag| nation country banner
anguilla flag| nation country banner
albania flag| nation country banner
armenia flag| nation country banner
angola flag| nation country banner
antarctica flag| nation country banner
argentina flag| nation country banner
american samoa flag| ws nation country banner
austria flag| nation country banner
australia flag| nation country banner
aruba flag| nation country banner
åland islands flag| aland nation country banner
azerbaijan flag| nation country banner
bosnia & herzegovina flag| nation country banner
barbados flag| nation country banner
bangladesh flag| nation country banner
belgium flag| nation country banner
burkina faso flag| nation country banner
bulgaria flag| nation country banner
bahrain flag| nation country banner
burundi flag| nation country banner
benin flag| nation country banner
st. barthélemy flag| barthelemy saint nation country banner
bermuda flag| nation country banner
brunei flag| darussalam nation country banner
bolivia flag| nation country banner
caribbean netherlands flag| bonaire nation country banner
brazil flag| nation country banner
bahamas flag| nation country banner
bhutan flag| nation country banner
bouvet island flag| norway
botswana flag| nation country banner
belarus flag| nation country banner
belize flag| nation country banner
canada flag| nation country banner
cocos (keeling) islands flag| nation country banner
congo - kinshasa flag| democratic republic nation country banner
central african republic flag| nation country banner
congo - brazzaville flag| nation country banner
switzerland flag| nation country banner
côte d'ivoire flag| cote ivory coast nation country banner
cook islands flag| nation country banner
chile flag| nation country banner
cameroon flag| nation country banner
china flag| chinese prc country nation banner
colombia flag| nation country banner
clipperton island flag
costa rica flag| nation country banner
cuba flag| nation country banner
cape verde flag| cabo nation country banner
curaçao flag| curacao nation country banner
christmas island flag| nation country banner
cyprus flag| nation country banner
czechia flag| nation country banner
germany flag| nation country banner
diego garcia flag
djibouti flag| nation country banner
denmark flag| nation country banner
dominica flag| nation country banner
dominican republic flag| nation country banner
algeria flag| nation country banner
ceuta & melilla flag
ecuador flag| nation country banner
estonia flag| nation country banner
egypt flag| nation country banner
western sahara flag| nation country banner
eritrea flag| nation country banner
spain flag| nation country banner
ethiopia flag| nation country banner
european union flag| banner
finland flag| nation country banner
fiji flag| nation country banner
falkland islands flag| malvinas nation country banner
micronesia flag| federated states nation country banner
faroe islands flag| nation country banner
france flag| banner nation french country
gabon flag| nation country banner
united kingdom flag| great britain northern ireland nation country banner british english england union jack
grenada flag| nation country banner
georgia flag| nation country banner
french guiana flag| nation country banner
guernsey flag| nation country banner
ghana flag| nation country banner
gibraltar flag| nation country banner
greenland flag| nation country banner
gambia flag| nation country banner
guinea flag| nation country banner
guadeloupe flag| nation country banner
equatorial guinea flag| gn nation country banner
greece flag| nation country banner
south georgia & south sandwich islands flag| nation country banner
guatemala flag| nation country banner
guam flag| nation country banner
guinea-bissau flag| nation country banner
guyana flag| nation country banner
hong kong sar china flag| nation country banner
heard & mcdonald islands flag
honduras flag| nation country banner
croatia flag| nation country banner
haiti flag| nation country banner
hungary flag| nation country banner
canary islands flag| nation country banner
indonesia flag| nation country banner
ireland flag| nation country banner
israel flag| nation country banner
isle of man flag| nation country banner
india flag| nation country banner
british indian ocean territory flag| nation country banner
iraq flag| nation country banner
iran flag| islamic republic nation country banner
iceland flag| nation country banner
italy flag| nation country banner
jersey flag| nation country banner
jamaica flag| nation country banner
jordan flag| nation country banner
japan flag| japanese nation country banner
kenya flag| nation country banner
kyrgyzstan flag| nation country banner
cambodia flag| nation country banner
kiribati flag| nation country banner
comoros flag| nation country banner
st. kitts & nevis flag| saint nation country banner
north korea flag| nation country banner
south korea flag| nation country banner
kuwait flag| nation country banner
cayman islands flag| nation country banner
kazakhstan flag| nation country banner
laos flag| democratic republic nation country banner
lebanon flag| nation country banner
st. lucia flag| saint nation country banner
liechtenstein flag| nation country banner
sri lanka flag| nation country banner
liberia flag| nation country banner
lesotho flag| nation country banner
lithuania flag| nation country banner
luxembourg flag| nation country banner
latvia flag| nation country banner
libya flag| nation country banner
morocco flag| nation country banner
monaco flag| nation country banner
moldova flag| republic nation country banner
montenegro flag| nation country banner
st. martin flag
madagascar flag| nation country banner
marshall islands flag| nation country banner
north macedonia flag| nation country banner
mali flag| nation country banner
myanmar (burma) flag| nation country banner
mongolia flag| nation country banner
macao sar china flag| nation country banner
northern mariana islands flag| nation country banner
martinique flag| nation country banner
mauritania flag| nation country banner
montserrat flag| nation country banner
malta flag| nation country banner
mauritius flag| nation country banner
maldives flag| nation country banner
malawi flag| nation country banner
mexico flag| nation country banner
malaysia flag| nation country banner
mozambique flag| nation country banner
namibia flag| nation country banner
new caledonia flag| nation country banner
niger flag| nation country banner
norfolk island flag| nation country banner
nigeria flag| nation country banner
nicaragua flag| nation country banner
netherlands flag| nation country banner
norway flag| nation country banner
nepal flag| nation country banner
nauru flag| nation country banner
niue flag| nation country banner
new zealand flag| nation country banner
oman flag| symbol nation country banner
panama flag| nation country banner
peru flag| nation country banner
french polynesia flag| nation country banner
papua new guinea flag| nation country banner
philippines flag| nation country banner
pakistan flag| nation country banner
poland flag| nation country banner
st. pierre & miquelon flag| saint nation country banner
pitcairn islands flag| nation country banner
puerto rico flag| nation country banner
palestinian territories flag| palestine nation country banner
portugal flag| nation country banner
palau flag| nation country banner
paraguay flag| nation country banner
qatar flag| nation country banner
réunion flag| reunion nation country banner
romania flag| nation country banner
serbia flag| nation country banner
russia flag| russian federation nation country banner
rwanda flag| nation country banner
saudi arabia flag| nation country banner
solomon islands flag| nation country banner
seychelles flag| nation country banner
sudan flag| nation country banner
sweden flag| nation country banner
singapore flag| nation country banner
st. helena flag| saint ascension tristan cunha nation country banner
slovenia flag| nation country banner
svalbard & jan mayen flag
slovakia flag| nation country banner
sierra leone flag| nation country banner
san marino flag| nation country banner
senegal flag| nation country banner
somalia flag| nation country banner
suriname flag| nation country banner
south sudan flag| sd nation country banner
são tomé & príncipe flag| sao tome principe nation country banner
el salvador flag| nation country banner
sint maarten flag| dutch nation country banner
syria flag| syrian arab republic nation country banner
eswatini flag| nation country banner
tristan da cunha flag
turks & caicos islands flag| nation country banner
chad flag| nation country banner
french southern territories flag| nation country banner
togo flag| nation country banner
thailand flag| nation country banner
tajikistan flag| nation country banner
tokelau flag| nation country banner
timor-leste flag| nation country banner
turkmenistan flag| nation country banner
tunisia flag| nation country banner
tonga flag| nation country banner
turkey flag| nation country banner
trinidad & tobago flag| nation country banner
tuvalu flag| nation country banner
taiwan flag| nation country banner
tanzania flag| united republic nation country banner
ukraine flag| nation country banner
uganda flag| nation country banner
u.s. outlying islands flag
united nations flag| banner
united states flag| america nation country banner
uruguay flag| nation country banner
uzbekistan flag| nation country banner
vatican city flag| nation country banner
st. vincent & grenadines flag| saint nation country banner
venezuela flag| bolivarian republic nation country banner
british virgin islands flag| bvi nation country banner
u.s. virgin islands flag| us nation country banner
vietnam flag| nation country banner
vanuatu flag| nation country banner
wallis & futuna flag| nation country banner
samoa flag| nation country banner
kosovo flag| nation country banner
yemen flag| nation country banner
mayotte flag| nation country banner
south africa flag| nation country banner
zambia flag| nation country banner
zimbabwe flag| nation country banner
england flag| english
scotland flag| scottish
wales flag| welsh
`
