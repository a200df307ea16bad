/*
 * Made from version 45.0.0 of the packages cldr-annotations-modern and cldr-annotations-derived-modern, which
 * are under the Unicode licence 3.0, Copyright (c) Unicode, Inc.
 */

/** As `EMOJI_WORDS`, in another language. */
export const emojiWords = `
cant o bwyntiau| 100 llawn sgôr perffaith
mewnbwn rhifedd| 1234 rhifau
wyneb yn gwenu â cheg agored| lledwenu
wyneb yn gwenu â cheg agored a llygaid mawr| ceg
wyneb yn gwenu â cheg agored a gwên yn y llygaid| ceg llygad
wyneb yn lledwenu â gwên yn y llygaid| gwenu
wyneb yn gwenu â cheg agored a llygaid ynghau| bodlon ceg chwerthin
wyneb yn gwenu â cheg agored a chwys| gofid
rholio ar y llawr yn chwerthin| wyneb
wyneb â dagrau hapusrwydd| chwerthin
wyneb ag ychydig o wên arni| gwenu gwyneb
wyneb â’i ben i waered| â’i
wyneb toddi| diflannu hydoddi hylif
llygaid yn wincio| winc wyneb
wyneb yn gwenu â gwên yn y llygaid| cochi llygad hapus
wyneb yn gwenu ag eurgylch| angel diniwed
wyneb yn gwenu â thair calon| dwli gwirioni mewn cariad
wyneb yn gwenu â chalonnau yn y llygaid| calon cariad gwên
wyneb â ser yn y llygaid| seren wên glust
wyneb yn chwythu cusan| calon sws
wyneb yn rhoi cusan|
wyneb yn gwenu| amlinelliad gwên ymlacio
wyneb yn rhoi cusan â llygaid ynghau| caeedig llygad
wyneb yn rhoi cusan â gwên yn y llygaid| llygad
wyneb yn gwenu gyda deugryn| balch cyffwrdd diolchgar rhyddhad
wyneb yn blasu bwyd blasus| gwenu
wyneb â thafod yng ngolwg| tafod
wyneb â thafod yng ngolwg a llygaid yn wincio| jôc tafod winc
wyneb penwan| bach llygad mawr
wyneb â thafod yng ngolwg a llygaid ynghau| afiach blasu tafod
wyneb symbol arian| ceg
wyneb yn rhoi cwtsh| cwtch
wyneb gyda llaw dros y geg| wps
wyneb gyda llygaid agored a llaw dros geg| anghrediniaeth arswyd embaras ofnus syndod
wyneb gyda llygad sy’n sbïo| swynol syllu sy’n
wyneb hisht| tawelwch
wyneb yn meddwl|
wyneb saliwt| heulog iawn milwyr
wyneb â sip dros y geg| caeedig ceg
wyneb gydag ael wedi codi| amheuaeth sgeptig
wyneb niwtral|
wyneb difynegiant| ddifynegiant dring
wyneb heb geg| ceg distaw
wyneb llinell dotiog| anweledig cuddio diflannu digalon isel mewnblyg
wyneb mewn cymylau| anghofus pen niwl
wyneb yn cilwenu| cilwen
wyneb ddi-ddifyr| anhapus di-ddifyr ddi-ddifyr
wyneb â llygaid yn rholio| rolio
wyneb ag ystum|
wyneb anadlu allan| chwiban ebychu griddfan rhyddhad sibrwd
wyneb celwydd| pinocchio
wyneb sydd ysgwyd| daeargryn dirgrynu sioc
wyneb o ryddhad| rhyddhad
wyneb synfyfyriol| digalon
wyneb cysglyd| cysgu
wyneb glafoerio|
wyneb yn cysgu| zzz wedi blino nos da
wyneb â mwgwd meddygol| annwyd doctor masg sâl
wyneb â thermomedr| sâl
wyneb â rhwymyn i’r pen| dolur niwed i’r
wyneb chwydlyd| chwydu
wyneb yn chwydu| chwyd sic
wyneb tisian| gesundheit
wyneb poeth| chwysu llawn twymyn trawiad gwres
wyneb oer| clychau ewinrhew rhewi las
wyneb meddw| ceg tonnog lled feddw llygaid anghyson pendro
wyneb wedi llorio| marw
wyneb â llygaid troellog| helbul hypnoteiddio penysgafn whoa
pen yn ffrwydro| syn
wyneb het cowboi| cowmones
wyneb yn partïo| corn dathliad het parti
wyneb mewn cuddwisg| incognito sbectol trwyn
wyneb yn gwenu â sbectol haul| gwên llygad cŵl
wyneb clyfar|
wyneb gyda monocl| clòs
wyneb cymysglyd|
wyneb â cheg letraws| amheugar ansicr meh siomedig
wyneb gofidio| gofid
wyneb â pheth gwg arni| cuchio
wyneb gwgus| cuchio gwg
wyneb â cheg agored| ceg cydymdeimlad
wyneb distewi| syfrdanu
wyneb wedi rhyfeddu| hollol syfrdanu syndod
wyneb yn gwrido| cochi synnu
wyneb yn pledio| crefu llygaid bach trugaredd
wyneb yn dal dagrau yn ôl| balch crio gwrthsefyll trist ddig
wyneb gwgus â cheg agored| ceg gwg
wyneb dirboen| ing
wyneb ofnus| ofn
wyneb â cheg agored a chwys o ofid| ceg gofid
wyneb siomedig ond â rhyddhad|
wyneb yn crio| deigryn trist
wyneb yn beichio crio| deigryn trist wylo
wyneb yn sgrechian ag ofn| arswyd braw sioc
wyneb dryslyd|
wyneb dyfal|
wyneb siomedig|
wyneb yn chwysu o ofid| chwys gofid
wyneb lluddedig| blinedig
wyneb blinedig| blino
wyneb yn dylyfu gên| blino diflasu
wyneb â stêm yn dod o’r trwyn| buddugoliaeth ennill o’r
wyneb pwdu| coch dig blin crac
wyneb dig| gwallgof
wyneb â symbolau dros y ceg| rhegi
wyneb yn gwenu â chyrn| cyrn ffantasi gwên
wyneb dig â chyrn| diafol ffantasi
penglog| anghenfil corff marwolaeth wyneb
penglog ac esgyrn croes| corff marwolaeth
pentwr o faw| anghenfil baw cachu wyneb pw
wyneb clown|
anghenfil| creadur ffantasi stori dylwyth teg wyneb
bwgan| anghenfil creadur ffantasi stori dylwyth teg wyneb
ysbryd| anghenfil creadur ffantasi wyneb
estron| allfydol creadur fantasi peth hedegog anhysbys wyneb
anghenfil estron| allfydol creadur gofod peth hedegog anhysbys
wyneb robot| anghenfil
wyneb cath yn gwenu â cheg agored| ceg gwên
wyneb cath yn gwenu â cheg agored a gwên yn y llygaid| lledwenu
wyneb cath â dagrau o hapusrwydd| deigryn
cath yn gwenu â chalonnau yn y llygaid| calonnau cariad wyneb
wyneb cath â gwên ar gam| eironig
wyneb cath yn cusanu â llygaid ynghau| cusan llygad
wyneb cath luddedig| lluddedig syfrdanol
wyneb cath yn crio| deigryn trist
wyneb cath yn pwdu|
mwnci gweld dim drwg| gwaharddedig wyneb
clywed dim drwg| gwaharddedig mwnci wyneb
siarad dim drwg| gwaharddedig mwnci wyneb
llythyr caru| calon cariad post
calon â saeth trwyddi|
calon â rhuban| ffolant
calon yn disgleirio| cynhyrfu
calon yn tyfu| cynhyrfu nerfus
calon yn curo|
calonnau yn troelli| calon
dwy galon| calon cariad
addurn calon|
ebychiad trwm galon| atalnodiad calon marc
calon wedi torri| torcalon
calon ar dân| gysegredig cariad chwant llosgi
trwsio calon| gwella iach iachach
calon goch| caru
calon binc| caru hoffi pert pinc
calon oren|
calon felen| melyn
calon werdd| gwyrdd
calon las| glas
calon las golau| corhwyaid cyan glas
calon borffor| porffor
calon frown| brown
calon ddu| drwg maleisus
calon lwyd| arian llechi llwyd
calon wen| gwyn
ôl cusan| gwefusau
symbol dicter| comig dig gwallgof
trawiad| comig trwst
penysgafn| comig seren
defnynnau chwys| comig splash
rhuthro| comig rhedeg
twll|
balŵn deialog| comig swigen
llygad mewn cwmwl| tyst
swigen siarad i’r chwith| deialog i’r
swigen ddig i’r dde| balŵn dig i’r
cwmwl meddwl| balŵn comig swigen
zzz| comig cysgu
llaw yn chwifio| helo hwyl shwmae
cefn llaw wedi’i chodi| wedi’i
llaw wedi ei chodi â bysedd wedi eu lledu| bys corff
llaw wedi codi| corff
saliwt fulcanaidd| bys corff llaw spock
llaw i’r dde| i’r
llaw i’r chwith| i’r
llaw palmwydd i lawr| anfon gollwng sîw
llaw palmwydd i fyny| cynnig dal dod galw
llaw yn gwthio i’r chwith| aros gwrthod i’r pump uchel stopio
llaw yn gwthio i’r dde| aros gwrthod i’r pump uchel stopio
llaw ocê| corff iawn perffaith
bysedd wedi’u pinsio| arwydd llaw wedi’u holi sarcastig
bysedd yn pinshio| bach iawn
llaw fuddugol| buddugoliaeth corff
bysedd wedi’u croesi| bys wedi’u llaw lwc
llaw gyda bys mynegai a bawd wedi’i chroesi| arian calon cariad clecian drud wedi’i
arwydd caru ti| llaw
arwydd y cyrn| bys corff llaw
llaw ffonia fi| ffonio
mynegfys yr wrthlaw yn pwyntio i’r chwith| bys corff gwrthlaw llaw i’r
mynegfys yr wrthlaw yn pwyntio i’r dde| bys corff gwrthlaw llaw i’r
mynegfys yr wrthlaw yn pwyntio i fyny| bys corff gwrthlaw
bys canol| corff llaw
mynegfys yr wrthlaw yn pwyntio i lawr| bys corff gwrthlaw
mynegfys yn pwyntio i fyny| corff
bys mynegai yn pwyntio at y gwyliwr| chi pwynt
bys bawd i fyny| corff hoffi da iawn ie
bys bawd i lawr| corff llaw
dwrn wedi codi| cau corff llaw
dwrn yn agosáu| cau corff llaw
dwrn tua’r chwith| tua’r
dwrn tua’r dde| tua’r
dwylo yn curo| corff llaw clapio cymeradwyo llongyfarchiadau
person yn codi dwylo| corff dathliad llaw ystum
dwylo calon| cariad
dwylo agored| corff llaw
cledrau dwylo yn yr awyr gyda’u gilydd| gyda’u gweddïo
ysgwyd dwylo| cyfarfod cytuno llaw cytundeb
dwylo wedi plygu| corff gweddi ystum diolch os gwelwch yn dda plis
dwylo yn ysgrifennu| corff llaw
farnais ewinedd| corff ewyn gofal triniaeth
hunlun| camera ffôn
cyhyrau deuben wedi eu hystwytho| corff ystwytho cryfder
braich fecanyddol| hygyrchedd prosthetig
coes fecanyddol| hygyrchedd prosthetig
coes| cicio
troed| cic stomp
clust| corff
clust gyda chymorth clyw| hygyrchedd trwm
trwyn| corff
ymennydd| deallus
Y galon| canol cardioleg curiad organ pwlse
Yr ysgyfaint| allanadliad anadl anadlu mewnanadliad organ
dant| deintydd
asgwrn| ysgerbwd
llygaid| corff llygad wyneb
llygad| corff
tafod| corff
ceg| corff gwefusau
brathu gwefus| anghyfforddus fflyrtio nerfus ofn poeni pryderus
babi| ifanc baban
plentyn| ifanc niwtral ran rhyw
bachgen| gwrywaidd
merch| benywaidd ifanc Forwyn
person| niwtral ran rhywedd oedolyn
person â gwallt golau|
dyn| oedolyn
person: barf| dyn barfog person:
dyn: barf| dyn:
menyw: barf| fenyw menyw:
dyn: gwallt coch| dyn: oedolyn
dyn: gwallt cyrliog| dyn: oedolyn
dyn: gwallt gwyn| dyn: oedolyn
dyn: moel| dyn: oedolyn
menyw| oedolyn
menyw: gwallt coch| menyw: oedolyn
person: gwallt coch| niwtral ran rhywedd oedolyn person:
menyw: gwallt cyrliog| menyw: oedolyn
person: gwallt cyrliog| niwtral ran rhywedd oedolyn person:
menyw: gwallt gwyn| menyw: oedolyn
person: gwallt gwyn| niwtral ran rhywedd oedolyn person:
menyw: moel| menyw: oedolyn
person: moel| niwtral ran rhywedd oedolyn person:
menyw â gwallt golau| blonde
dyn â gwallt golau| blond
oedolyn oedranus| hen niwtral ran rhyw
hen ddyn| dyn gwrywaidd
hen fenyw| benywaidd menyw
person yn gwgu| gwg ystum
dyn yn gwgu| ystum
menyw yn gwgu| ystum
person yn pwdu| ystum
dyn yn pwdu| ystum
menyw yn pwdu| ystum
person yn ystumio nad yw’n iawn| gwaharddedig llaw yw’n ystum
dyn yn ystumio nad yw’n iawn| yw’n gwaharddedig ystum
menyw yn ystumio nad yw’n iawn| gwaharddedig yw’n ystum
person yn ystumio iawn| llaw ystum
dyn yn ystumio iawn| ystum
menyw yn ystumio iawn| ystum
person yn gwyro llaw| gwybodaeth help tipio
dyn yn gwyro ei law| gwybodaeth llaw tipio
menyw yn gwyro ei llaw| gwybodaeth tipio
person yn codi llaw| hapus ystum
dyn yn codi ei law| hapus llaw ystum
menyw yn codi ei llaw| hapus ystum
person byddar| clust clywed hygyrchedd
dyn byddar|
menyw fyddar| byddar
person yn ymgrymu| sori ymddiheuriad ymgrymiad ystum mae’n ddrwg gen i
dyn yn ymgrymu’n isel| ymgrymu’n ffafr ymddiheuriad ymgrymiad
menyw yn ymgrymu’n isel| ffafr ymgrymu’n ymddiheuriad ymgrymiad
cledr i’r wyneb| anghrediniaeth i’r cythrudd
dyn yn codi cledr i’w wyneb| anghoel cythrudd i’w
menyw yn codi cledr i’w wyneb| anghoel cythrudd i’w
codi gwar| amheuaeth anwybodaeth difaterwch dim syniad
dyn yn codi gwar| amheuaeth anwybodaeth
menyw yn codi gwar| amheuaeth anwybodaeth
gweithiwr iechyd| gofal meddyg nyrs therapydd
gweithiwr iechyd gwrywaidd| gofal meddyg nyrs
gweithiwr iechyd benywaidd| gofal meddyg nyrs
person sy’n astudio| myfyriwr sy’n wedi graddio
myfyriwr| dyn graddio gwrywaidd
myfyrwraig| benywaidd graddio menyw
person sy’n addysgu| atho athrawes hyfforddwr sy’n
athro| dyn gwrywaidd hyfforddwr
athrawes| benywaidd hyfforddwraig menyw
person sy’n barnu| barnwr clorian sy’n
barnwr| clorian cyfiawnder dyn gwrywaidd
barnwres| benywaidd clorian cyfiawnder menyw
person sy’n ffermio| ffarmwr garddwr sy’n ranshwr
ffermwr| dyn garddwr gwrywaidd
ffarmwraig| benywaidd ffermio garddio menyw
person sy’n coginio| cogydd sy’n sieff
cogydd| coginio dyn gwrywaidd
cogyddes| benywaidd coginio cogydd menyw
mecanig| crefftwr plymer trydanwr
peiriannydd gwrywaidd| dyn plymwr trydanwr
peiriannydd benywaidd| plymio trydanwr
person sy’n gweithio mewn ffatri| diwydiannol gweithiwr sy’n rhes gydosod
gweithiwr ffatri| cydosod diwydiant dyn
gweithwraig ffatri| benyw cydosod diwydiant
gweithiwr swyddfa| busnes coler wen pensaer rheolwr
gweithiwr swyddfa gwrywaidd| busnes dyn pensaer
gweithiwr swyddfa benywaidd| busnes menyw pensaer
person sy’n ymwneud â gwyddoniaeth| biolegydd cemegydd ffisegydd gwyddonydd peiriannydd sy’n
gwyddonydd| biolegydd cemegydd dyn
gwyddonwraig| biolegydd cemegydd menyw
technolegydd| codiwr datblygydd dyfeisiwr meddalwedd
technolegwr| codydd datblygydd dyfeisio dyn
technolegwraig| codydd datblygydd dyfeisio menyw
person sy’n canu| actor cantor diddanwr sy’n roc seren
cantor| actor adlonni dyn
cantores| actor adlonni menyw
artist| palet
arlunydd| dyn palet
arlunwraig| benyw palet
peilot| awyren
peilot gwrywaidd| awyren dyn
peilot benywaidd| awyren menyw
gofod-deithiwr| gofod-deithiwr gofodwr roced
gofodwr| dyn gofod roced
gofodwraig| gofod menyw roced
diffoddwr tân| injan dân
dyn tân| lori
menyw tân| lori
heddwas| heddlu plismon swyddog
swyddog heddlu gwrywaidd| plismon
swyddog heddlu benywaidd| plismon
ditectif| ysbïwr
ditectif gwrywaidd| dyn ysbïwr
ditectif benywaidd| menyw ysbiwraig
gwarchodfilwr| gwarchod
gwarchodydd gwrywaidd| dyn gwarchod
gwarchodydd benywaidd| gwarchod menyw
ninja| cudd cuddio ymladdwr
adeiladwr| adeiladu gweithiwr het
gweithiwr adeiladu gwrywaidd| dyn
gweithiwr adeiladu benywaidd| gweithwraig menyw
person â choron| bonheddig breindal brenhinol brenin
tywysog|
tywysoges| ffantasi
person yn gwisgo twrban|
dyn â thwrban| gwrywaidd twrban
menyw â thwrban| benywaidd twrban
dyn â chap Tsieineaidd| gua mao het
menyw â phensgarff| hijab mantilla pensgarff tichel
person mewn siaced ginio| priodfab
dyn mewn siaced ginio|
menyw mewn siaced ginio|
person yn gwisgo llen| priodas priodferch
dyn yn gwisgo llen|
menyw yn gwisgo llen|
menyw feichiog| beichiog
dyn beichiog| bol chwyddedig llawn
person beichiog| bol chwyddedig llawn
bwydo o’r fron| babi bron o’r nyrsio
menyw yn bwydo babi| maethu
dyn yn bwydo babi| maethu
person yn bwydo babi| maethu
babi angel| ffantasi wyneb
Siôn Corn| dathliad Nadolig santa
Siân Corn| mam Nadolig
mx claus| nadolig
archarwr| archbŵer arwr arwres
archarwr gwrywaidd| archbŵer arwr dyn
archarwr benywaidd| archbŵer arwr arwres menyw
archleidr| archbŵer drwg dyn troseddwr
archleidr gwrywaidd| archbŵer drwg dyn troseddwr
archleidr benywaidd| archbŵer drwg dyn menyw troseddwr
dewin| gwrach swynwr swynwraig
dewin gwrywaidd| swynwr
dewin benywaidd| dewines gwrach swynwraig
tylwyth teg| Oberon Puck Titania
tylwythen teg| Oberon Puck
tylwythen deg| Titania
fampir| Draciwla meirw byw
fampir gwrywaidd| Draciwla meirw byw
fampir benywaidd| meirw byw
môrberson| môr-fenyw môr-forwyn morwas
morwas| Triton
môr-forwyn| môr-fenyw môr-forwyn
coblyn| hudol
coblyn gwrwywaidd| hudol
coblyn benywaidd| hudol
genie| djinn
genie gwrywaidd| djinn
genie benywaidd| djinn
sombi| meirw droed byw
sombi gwrywaidd| meirw droed byw
sombi benywaidd| meirw droed byw
ellyll| anghenfil ffantasi stori dylwyth teg
person yn derbyn tyluniad| salon wyneb
dyn yn derbyn tyluniad i’w wyneb| i’w
menyw yn derbyn tyluniad i’w wyneb| i’w
person yn cael ei wallt wedi’u torri| barbwr gwallt harddwch wedi’u
dyn yn cael ei wallt wedi’u torri| wedi’u gwallt
menyw yn cael ei gwallt wedi’u torri| wedi’u
person yn cerdded| heicio
dyn yn cerdded| heicio
menyw yn cerdded| heicio
person yn sefyll| dwy droed
dyn yn sefyll|
menyw yn sefyll|
person yn penlinio|
dyn yn penlinio|
menyw yn penlinio|
person â ffon gerdded| dall hygyrchedd
dyn â ffon wen| dall hygyrchedd
menyw â ffon wen| dall hygyrchedd
person mewn cadair olwyn drydan| hygyrchedd
dyn mewn cadair olwyn fodur| hygyrchedd
menyw mewn cadair olwyn fodur| hygyrchedd
person mewn cadair olwyn â llaw| hygyrchedd
dyn mewn cadair olwyn| hygyrchedd
menyw mewn cadair olwyn| hygyrchedd
person yn rhedeg| marathon
dyn yn rhedeg| marathon ras
menyw yn rhedeg| marathon ras
menyw yn dawnsio|
dyn yn dawnsio|
dyn mewn gwisg fusnes yn ymddyrchafu| busnes
pobl mewn parti| clust dawnsiwr menyw merch
dyn mewn parti| dawnsiwr dynion
menyw mewn parti| dawnsiwr menywod
person mewn ystafell llawn stêm| sawna
dyn mewn ystafell llawn stêm| sawna
menyw mewn ystafell llawn stêm| sawna
person yn dringo| dringwr
dyn yn dringo| dringwr
menyw yn dringo| dringwr
ffensiwr| chwaraeon cleddyf ffensio person
rasio ceffylau| ceffyl joci
sgïwr| eira sgi
eirafyrddiwr| eira eirafyrddio sgi
person yn chwarae golff| pêl
dyn yn chwarae golff|
menyw yn chwarae golff|
person yn syrffio|
dyn yn syrffio|
menyw yn syrffio|
person yn rhwyfo cwch|
dyn yn rhwyfo cwch|
menyw yn rhwyfo cwch|
person yn nofio|
dyn yn nofio|
menyw yn nofio|
person â phêl| pêl
dyn â phêl| pêl
menyw â phêl| pêl
person yn codi pwysau| codwr
dyn yn codi pwysau|
menyw yn codi pwysau|
person yn beicio| beic
dyn yn beicio| beic
menyw yn beicio| beic
person yn beicio mynydd| beic
dyn yn beicio mynydd| beic
menyw yn beicio mynydd| beic
olwyn droi| chwaraeon gymnasteg person
dyn yn gwneud olwyn dro| chwaraeon gymnasteg
menyw yn gwneud olwyn dro| chwaraeon gymnasteg
taflwyr codwm| chwaraeon person taflu taflwr
dynion yn reslo| chwaraeon dyn
menywod yn reslo| chwaraeon menyw
polo dŵr| chwaraeon person
dyn yn chwarae polo dŵr| chwaraeon
menyw yn chwarae polo dŵr| chwaraeon
pêl-law| chwaraeon pêl-law person
dyn yn chwarae pêl law| chwaraeon pêl-law
menyw yn chwarae pêl law| chwaraeon pêl-law
jyglo| amldasgio cydbwyso sgil
dyn yn jyglo| amldasgio
menyw yn jyglo| amldasgio
person mewn ystum lingroes| myfyrdod yoga
dyn mewn ystum lingroes| myfyrdod yoga
menyw mewn ystum lingroes| myfyrdod yoga
person mewn bath| twba
person mewn gwely| cysgu gwesty
pobl yn dal dwylo| cwpl llaw person ffrindiau
dwy fenyw yn dal dwylo| menyw pâr
dyn a menyw yn dal dwylo| pâr
dau ddyn yn dal dwylo| dyn dynion pâr sidydd Efeilliaid
cusan| pâr
cusan: menyw, dyn| cusan: menyw, pâr
cusan: dyn, dyn| cusan: dyn, pâr
cusan: menyw, menyw| cusan: menyw, pâr
pâr a chalon| calon cariad
pâr a chalon: menyw, dyn| calon cariad chalon: menyw,
pâr a chalon: dyn, dyn| calon cariad chalon: dyn,
pâr a chalon: menyw, menyw| calon cariad chalon: menyw,
teulu| mam plentyn tad
teulu: dyn, menyw, bachgen| mam plentyn tad teulu: dyn, menyw,
teulu: dyn, menyw, merch| mam plentyn tad teulu: dyn, menyw,
teulu: dyn, menyw, merch, bachgen| mam plentyn tad teulu: dyn, menyw, merch,
teulu: dyn, menyw, bachgen, bachgen| mam plentyn tad teulu: dyn, menyw, bachgen,
teulu: dyn, menyw, merch, merch| mam plentyn tad teulu: dyn, menyw, merch,
teulu: dyn, dyn, bachgen| mam plentyn tad teulu: dyn,
teulu: dyn, dyn, merch| mam plentyn tad teulu: dyn,
teulu: dyn, dyn, merch, bachgen| mam plentyn tad teulu: dyn, merch,
teulu: dyn, dyn, bachgen, bachgen| mam plentyn tad teulu: dyn, bachgen,
teulu: dyn, dyn, merch, merch| mam plentyn tad teulu: dyn, merch,
teulu: menyw, menyw, bachgen| mam plentyn tad teulu: menyw,
teulu: menyw, menyw, merch| mam plentyn tad teulu: menyw,
teulu: menyw, menyw, merch, bachgen| mam plentyn tad teulu: menyw, merch,
teulu: menyw, menyw, bachgen, bachgen| mam plentyn tad teulu: menyw, bachgen,
teulu: menyw, menyw, merch, merch| mam plentyn tad teulu: menyw, merch,
teulu: dyn, bachgen| mam plentyn tad teulu: dyn,
teulu: dyn, bachgen, bachgen| mam plentyn tad teulu: dyn, bachgen,
teulu: dyn, merch| mam plentyn tad teulu: dyn,
teulu: dyn, merch, bachgen| mam plentyn tad teulu: dyn, merch,
teulu: dyn, merch, merch| mam plentyn tad teulu: dyn, merch,
teulu: menyw, bachgen| mam plentyn tad teulu: menyw,
teulu: menyw, bachgen, bachgen| mam plentyn tad teulu: menyw, bachgen,
teulu: menyw, merch| mam plentyn tad teulu: menyw,
teulu: menyw, merch, bachgen| mam plentyn tad teulu: menyw, merch,
teulu: menyw, merch, merch| mam plentyn tad teulu: menyw, merch,
pen yn siarad| silwét wyneb
penddelw mewn silwét|
penddelwau mewn silwét| penddelw tîm
pobl yn cofleidio| cwtsh diolch helo hwyl fawr
olion traed| corff dilledyn
wyneb mwnci|
mwnci|
gorila|
orangwtan| epa
wyneb ci| anifail anwes
ci| anifail anwes
ci tywys| dall hygyrchedd
ci cymorth| gwasanaeth hygyrchedd
pwdl|
blaidd| wyneb
llwynog| wyneb
racŵn| chwilfrydig slei
wyneb cath| anifail anwes
cath| anifail anwes
cath ddu| anlwcus
wyneb llew|
wyneb teigr|
teigr|
llewpard|
wyneb ceffyl|
elc| anifail cyrn mamal
asyn| anifail burro mamal mul styfnig
ceffyl| marchogaeth rasio
wyneb uncorn|
sebra| streipen
carw|
bual| byfflo haid ych gwyllt
wyneb buwch|
ych| Sidydd tarw
byfflo dwr| dŵr
buwch|
wyneb mochyn|
mochyn| hwch
baedd| mochyn
trwyn mochyn| wyneb
hwrdd| defaid gwryw Sidydd
dafad| benyw
gafr| Sidydd Afr
camel| dromedari twmpath
camel dau dwmpath| bactriaidd twmpath
lama| alpaca guanaco gwlân vicuña
jiráff| smotiau
eliffant|
mamoth| diflannu gwlanog mawr ysgwthr
rhinoseros| anifail
afonfarch| hipo
wyneb llygoden|
llygoden|
llygoden fawr|
wyneb bochdew| anifail anwes
wyneb cwningen| anifail anwes bwni
cwningen| anifail anwes bwni
gwiwer resog|
afanc| argae
draenog| pigog
ystlum| fampir
wyneb arth|
arth wen| arctig gwyn
coala| arth
wyneb panda|
diogyn| araf diog
dyfrgi| chwareus pysgota
drewgi| drewdod
cangarŵ| Awstralia bolgodog joey neidio
mochyn daear| moch mêl poeni
olion pawen| traed
twrci| aderyn
iâr| aderyn
ceiliog| aderyn
deoriad cywion| babi cyw deor
cyw bach| babi
cyw iâr yn blaen-wynebu| babi blaen-wynebu
aderyn|
pengwin| aderyn
colomen| aderyn heddwch hedfan
eryr| aderyn
hwyaden| aderyn
alarch| aderyn cyw hwyaden fach hyll
tylluan| aderyn doeth
dodo| diflanedig mawr Mawrisiws
pluen| aderyn hediad plu ysgafn
fflamingo| cyhydeddol llachar
paun| aderyn balch peunes trawiadol
parot| aderyn môr-leidr siarad
adain| aderyn angylaidd hedfan mytholeg
aderyn du| bran cigfran ydfran
gwydd| aderyn ffowls gwirion honc
broga| wyneb
crocodeil|
crwban y môr| terapin
madfall| ymlusgiad
neidr| ophiuchus sidydd
wyneb draig| stori dylwyth teg
draig| stori dylwyth teg
sawropod| braciosor brontosor diplodocws
T-Rex| T-Rex Tyranosor
morfil yn chwythu dŵr| wyneb
morfil|
dolffin| flipper
morlo| morlew
pysgodyn| pysgod Sidydd
pysgod trofannol| pysgodyn
chwydd bysgodyn| pysgod
siarc| pysgodyn
octopws|
cragen droellog| troellog
cwrel| cefnfor riff
slefren fôr| infertebrat jeli llosgi morol pigyn
malwoden|
pili-pala| pert pili-pala pryfyn
pryf| chwilen
morgrugyn| chwilen
gwenynen| chwilen
chwilen| cleren pryfyn
chwilen y wraig|
criciedyn| ceiliog rhedyn
chwilen ddu| cochiad pla pryfyn
pry copyn| chwilen
gwe pry cop| copyn
sgorpion| sgorpio Sidydd
mosgito| clefyd feirws malaria pryfyn twymyn
pry| clefyd cynrhonyn pla wedi pydru
mwydyn| anelid arfilyn pryf genwair
microb| ameba bacteria feirws
tusw| blodyn planhigyn
blodeuyn ceirios| blodyn planhigyn
blodyn gwyn|
lotws| blodyn Bwdhaeth Fietnam Hindŵaeth India purdeb
rhosglwm| planhigyn
rhosyn| blodyn
blodyn wedi gwiwo|
hibisgws| blodyn planhigyn
blodyn haul|
blodeuyn| blodyn
tiwlip| blodyn
hiasinth| blodeuyn bluebonnet bysedd blaidd lafant safn llew
eginblanhigyn| blodyn ifanc
planhigyn mewn pot| diddefnydd diflas meithrin tyfu
bythwyrdd| coeden planhigyn
coeden gollddail| collddail planhigyn
palmwydden| coeden planhigyn
cactws| planhigyn
ysgub o reis| gronyn planhigyn
llysieuyn| deilen planhigyn
samrog| planhigyn
meillionen pedair deilen| pedwar lwcus
deilen masarnen| cwympo
deilen yn cwympo| planhigyn
deilen yn crynu yn y gwynt| chwythu planhigyn
nyth gwag| nythu
nythu gydag wyau|
madarch| planhigyn
grawnwin| ffrwyth planhigyn
melon| ffrwyth planhigyn
melon dŵr| ffrwyth planhigyn
tanjerin| ffrwyth oren planhigyn
lemwn| ffrwyth sitrws
banana| ffrwyth planhigyn
pinafal| ffrwyth planhigyn
mango| ffrwyth trofannol
afal coch| ffrwyth
afal gwyrdd| ffrwyth
peren| ffrwyth
eirinen wlanog| ffrwyth
ceirios| aeron coch ffrwyth
mefus| aeronen ffrwyth
llus| glas llusen llusi duon bach mwyar
ffrwyth ciwi| bwyd
tomato| ffrwyth llysieuyn
olewydd| bwyd olif
cneuen goco| palmwydden piña colada
afocado| bwyd ffrwyth
ŵylyst| llysieuyn
taten| bwyd llysieuyn
moron| bwyd llysieuyn
tywysen o gorn| corn
pupur twym| planhigyn
pupryn| llysieuyn
ciwcymber| bwyd llysieuyn piclen
gwyrdd deiliog| bok choy cêl kale letys
brocoli| bresych gwyllt
garlleg| cyflas
winwns| cyflas
cnai ddaear| bwyd cneuen llysieuyn
ffa| aren bwyd codlys
castan| planhigyn
gwraidd sinsir| cwrw sbeis
pod pys| codlysiau edamame ffa llysieuyn
bara| torth
croissant| bara brecwast bwyd ffrengig rhôl cilgant
ffon fara| bara bwyd ffrengig
Bara fflat| arepa lavash naan pita
pretsel| troellog
bagel| brecwast pâst siop fara
crempogau| bwyd cacennau poeth crempog crêpe
woffl| ansicr brecwast haearn waffl
darn o gaws| caws
cig ar yr asgwrn|
coes o ffowls| asgwrn cyw iâr
toriad o gig| golwyth cig oen porc stecen
bacwn| bwyd cig
hambyrgyr| byrgyr
sglodion|
pitsa| caws darn
selsigen mewn bynen| frankfurter
brechdan| bara
taco| mecsicanaidd
burrito| mecsicanaidd
tamale| mecsicanaidd wedi lapio
bara gwastad wedi’i stwffio| wedi’i bwyd cebab ffalaffel gyro
ffalaffel| gwygbysen peli cig
wy| brecwast bwyd
coginio| ffrio padell
padell fas o fwyd| bas bwyd casserol paella
llestr o fwyd| stiw
fondue| caws pot siocled Swisaidd wedi toddi
bowlen â llwy| brecwast congee grawnfwyd
salad gwyrdd| bwyd
popgorn|
menyn| cynnyrch llaeth
halen| condiment siglwr
bwyd tun|
bocs bento|
cracer reis|
pêl reis| Japaneaidd
reis wedi’i goginio| wedi’i
reis cyrri|
bowlen yn stemio| bowl nwdl ramen stêm
sbageti| pasta
taten felys wedi’i rostio| melys wedi’i tato
oden| bwyd môr cebab sgiwer
swshi|
berdysyn wedi’i ffrio| wedi’i corgimwch
cacen bysgod gyda chwyrlïad| pysgodyn toes
cacen lleuad| gŵyl hydref yuèbǐng
dango| Japaneaidd melys pwdin sgiwer
twmplen| empanada gyōza jiaozi pierogi potsticker
bisgeden lwcus| proffwydoliaeth
bocs prydau parod| bwced wystrys
cranc|
cimwch| bisg bwyd môr crafangau
berdysyn| bach bwyd pysgodyn cragen
ystifflog| bwyd molwsg
wystrys| cragen perl
hufen iâ meddal| melys pwdin
iâ wedi’i siafio| hufen wedi’i melys pwdin
hufen iâ| melys pwdin
toesen| melys pwdin
bisgeden| melys pwdin
cacen pen-blwydd| dathliad parti pen-blwydd
cacen fer| melys pwdin
cacen cwpan| becws melys
pei| llenwad toes
bar o siocled| melys
losin| melys pwdin
lolipop| losin melys pwdin
cwstard| melys pwdin
pot mêl| melys
botel babi| diod llaeth
gwydraid o laeth| diod llaeth
diod boeth| coffi twym paned
tebot| diod pot
cwpan te heb ddolen| diod paned
sake| bar botel cwpan diod
potel gyda chorcyn yn popian| bar botel corcyn diod
gwydr gwin| bar diod
gwydr coctel| bar diod
diod drofannol| bar trofannol
mwg cwrw| bar diod
mygiau cwrw yn clincian| bar diod
gwydrau yn tincian| clinc dathlu diod gwydr
tymbler| gwirod gwydraid shot whisgi
arllwys hylif| arllwysiad diod gwag gwydr
cwpan â gwellt yfed| soda sudd
te swigod| llaeth perl
blwch diodydd| sudd ffrwythau
maté| diod
ciwb iâ| mynydd oer
gweill bwyta|
fforc a chyllell gyda phlât| coginio cyllell plât bwyd cinio swper bwyta
fforc a chyllell| coginio cyllell
llwy| llestri bwrdd
cyllell cegin| coginio
jar| cynhwysydd gwag saws storfa
llestri| coginio diod jwg sidydd Dyfrwr
glôb yn dangos Ewrop-Affrica| byd Ewrop-Affrica ddaear
glôb yn dangos yr Americas| byd ddaear
glôb yn dangos Asia-Awstralia| byd Asia-Awstralia ddaear
glôb gyda meridianau| byd ddaear
map o’r byd| o’r
map o Japan|
cwmpawd| cyfeiriadu llywio magnetig
mynydd wedi’i orchuddio mewn eira| wedi’i oer
mynydd|
llosgfynydd| echdoriad mynydd tywydd
mynydd Fuji|
gwersyllu| gwersylla
traeth ag ymbarél| gwyliau
anialwch|
ynys anghyfannedd|
parc cenedlaethol|
stadiwm|
adeilad clasurol|
adeiladwaith adeilad|
bricsen| briciau clai morter wal
carreg| cadarn fawr maen trwm
pren| boncyff coed cadw coedwydd
cwt| iwrt crwn
tai| adeiladu
tŷ gwag| adeilad
tŷ| adeilad cartref
tŷ gyda gardd| adeilad cartref
adeilad o swyddfa|
swyddfa bost Japaneaidd| adeilad post
swyddfa bost| adeilad Ewropeaidd post
ysbyty| adeilad meddyg
banc| adeilad
gwesty| adeilad
gwesty cariad| adeilad
siop gyfleus| adeilad cyfleus
ysgol| adeilad
siop adrannol| adeilad adran
ffatri| adeilad
castell Japaneaidd| adeilad
castell| adeilad Ewropeaidd
priodas| capel rhamant
tŵr Tokyo|
Cerflun Rhyddid|
eglwys| adeilad crefydd cristnogol croes
mosg| crefydd islam mwslim
teml hindwaidd| hindw
synagog| crefydd iddew iddewig teml
cysegrfa shinto| crefydd
kaaba| crefydd islam Mwslim
ffynnon|
pabell| gwersylla
niwlog| niwl
noson â sêr| nos seren
dinaslun| dinas
codiad haul dros fynyddoedd| bore mynydd
codiad haul| bore bore da
dinaslun cyfnos| dinas machlud haul tirwedd
machlud haul| cyfnos dinas
pont gyda’r nos| gyda’r tywydd
tarddelli poeth| stêm
ceffyl carwsél|
sleid maes chwarae| parc difyrion
olwyn fawr| parc diddanu
cert sglefrio| parc diddanu
polyn barbwr| toriad gwallt
tent syrcas|
locomotif| peiriant rheilffordd stêm trên
car rheilffordd| trên trydan
trên tra chyflym| cyflymder rheilffordd shinkansen
trên tra chyflym gyda thrwyn fel bwled| cyflymder rheilffordd
trên| cerbyd rheilffordd
metro| tanlwybr
rheilffordd ysgafn|
gorsaf| rheilffordd trên
tram| bysys trydan
trên un gledren| cerbyd
rheilffordd fynydd| car mynydd
car tram| bysys trydan
bws| cerbyd
bws yn dod i’ch cwrdd| i’ch
bws trydan| cerbyd tram troli
bws mini|
ambiwlans| cerbyd
peiriant tân| cerbyd
car yr heddlu| cerbyd patrôl
car heddlu sy’n dod i’ch cwrdd| sy’n i’ch
tacsi| cerbyd
tacsi sy’n dod i’ch cwrdd| i’ch sy’n
modur| car
modur sy’n dod i’ch cwrdd| car i’ch sy’n
cerbyd hamdden|
lori pickup| pick-up tryc
lori dosbarthu| cerbyd
lori gymalog| cerbyd rhannol
tractor| cerbyd
car rasio|
beic modur| rasio
sgwter modur|
cadair olwyn heb beiriant| hygyrchedd
cadair olwyn â pheiriant| hygyrchedd
ricshio â pheiriant| twc
beic|
sgwter cicio|
sgrialfwrdd| bwrdd
esgid sglefrio|
arhosfan bws| stop
traffordd| heol
trac rheilffordd| trên
drwm olew|
pwmp tanwydd| disel gorsaf nwy
olwyn| cylch teiar troi
golau car yr heddlu| brys
golau traffig llorweddol| arwydd
golau traffig fertigol| arwydd
arwydd stop| wythonglog
adeiladwaith| rhwystr
angor| llong offer
bwi cylch| achub achubwr bywyd arnofio diogelwch diogelwr
cwch hwylio| cyrchfan môr
canŵ| cwch
cwch gwib| cerbyd
llong deithwyr| teithiwr
fferi| cwch teithiwr
cwch modur| cerbyd
llong| cwch teithiwr
awyren|
awyren fach|
ymadawiad awyren| mewngofnodi ymadawiadau
dyfodiad awyren| dyfodiadau glanio
parasiwt| barcuta neidio awyren
sedd| cadair
hofrennydd| cerbyd
rheilffordd grog| cerbyd crogiant
rhaffbont fynydd| cebl gondola mynydd
tramffordd awyrol| car cebl gondola
lloeren| cerbyd gofod
roced| cerbyd gofod
soser hedegog| peth anhysbys
porthor| cloch gwesty
bagiau| pacio teithio
awrwydr| amserydd tywod
awrwydr gyda thywod yn llifo| amserydd tywod
oriawr| cloc
cloc larwm|
stop wats| cloc
cloc ag amserydd|
cloc silff ben tân|
deuddeg o’r gloch| 12:00 cloc o’r
hanner awr wedi deuddeg| 12:30 cloc
un o’r gloch| 1:00 cloc o’r
hanner awr wedi un| 1:30 cloc
dau o’r gloch| 2:00 cloc o’r
hanner awr wedi dau| 2:30 cloc
tri o’r gloch| 3:00 cloc o’r
hanner awr wedi tri| 3:30 cloc
pedwar o’r gloch| 4:00 cloc o’r
hanner awr wedi pedwar| 4:30 cloc
pump o’r gloch| 5:00 cloc o’r
hanner awr wedi pump| 5:30 cloc
chwech o’r gloch| 6:00 o’r cloc
hanner awr wedi chwech| 6:30 cloc
saith o’r gloch| 7:00 cloc o’r
hanner awr wedi saith| 7:30 cloc
wyth o’r gloch| 8:00 cloc o’r
hanner awr wedi wyth| 8:30 cloc
naw o’r gloch| 9:00 cloc o’r
hanner awr wedi naw| 9:30 cloc
deg o’r gloch| 10:00 cloc o’r
hanner awr wedi deg| 10:30 cloc
un ar ddeg o’r gloch| 11:00 cloc o’r
hanner awr wedi un ar ddeg| 11:30 cloc
lleuad newydd| gofod tywydd tywyllwch
lleuad gilgant ar ei chynnydd| cilgant cwyro gofod mesurydd tywydd
lleuad chwarter cyntaf| cilgant gofod
lleuad amgrwm ar ei chynnydd| chwarter gofod
lleuad lawn| amgrwm gofod
lleuad amgrwm ar ei chil| gofod llawn
lleuad chwarter olaf| amgrwm gofod
lleuad cilgant ar ei chil| chwarter gofod
lleuad gilgant| cilgant gofod nos da
wyneb lleuad newydd| cilgant gofod
lleuad chwarter cyntaf gydag wyneb| gofod
lleuad chwarter olaf gydag wyneb| gofod
thermomedr| tywydd
haul| golau heulog pelydrau tywydd heulwen bore da
lleuad lawn gydag wyneb| llachar llawn
lleuad ag wyneb| haul llachar tywydd
planed cylchog| sadwrn
seren ganolig wen|
seren yn tywynnu| disgleirio pelydru
seren wib| gofod gwibio syrthio
y llwybr llaethog| gofod tywydd
cwmwl| tywydd
haul tu ôl i gwmwl| cwmwl tywydd
cwmwl â mellt a glaw| glau storm tywydd
haul tu ôl i gwmwl bach| cwmwl tywydd
haul tu ôl i gwmwl mawr| cwmwl tywydd
haul tu ôl i gwmwl gyda glaw| cwmwl tywydd
cwmwl gyda glaw| tywydd
cwmwl gydag eira| oer tywydd
cwmwl gyda mellt| tywydd
corwynt| chwyrlwynt cwmwl tywydd
niwl| cwmwl
wyneb gwyntog| chwythu cwmwl
seiclon| corwynt penysgafn twister typhoon
enfys| glaw tywydd
ymbarél ar gau| dillad glaw tywydd
ymbarél| dillad glaw tywydd
ymbarél gyda glaw| diferyn dillad tywydd
ymbarél ar lawr| glaw haul tywydd
foltedd uchel| perygl trydan
pluen eira| oer tywydd
dyn eira| oerfel tywydd
dyn eira heb eira| oer tywydd
comed| gofod
tân| fflam offer
defnyn| chwys comig diferyn oer
ton ddŵr| cefnfor dŵr tywydd
jack-o-lantern| calan gaeaf dathliad jack-o-lantern llusern pwmpen
coeden nadolig| dathliad
tân gwyllt| dathliad blwyddyn newydd
ffon wreichion| dathliad gwreichion tân gwyllt
gwialen tân| dynameit ffrwydrol gwyllt
gwreichion| seren
balŵn| dathliad
popiwr parti| dathliad tada llongyfarchiadau dathlu
pelen gonffeti| conffeti dathliad pêl
coeden tanabata| baner dathliad Japaneaidd
addurn pinwydden| bambŵ dathliad planhigyn
doliau Japaneaidd| dathliad doli
baner y carp| dathliad
clychsain wynt| cloch dathliad gwynt
seremoni’r lleuad| dathliad seremoni’r
amlen goch| anrheg arian hóngbāo lai see pob lwc
rhuban| dathliad
anrheg wedi’i lapio| wedi’i bocs dathliad
rhuban atgoffa| dathliad
tocynnau mynediad| tocyn
tocyn| mynediad
medal filwrol| dathliad milwrol
tlws| gwobr ennill
medal chwaraeon|
medal aur| cyntaf
medal arian| ail
medal efydd| trydydd
pêl droed|
pêl fas|
pêl feddal| dan braich maneg
pêl fasged| cylch
pêl-foli| gêm pêl-foli
pêl droed Americanaidd|
pêl rygbi| droed
tenis| pêl raced
disg hedfan| pen draw
bowlio| gêm pêl
criced| bat gêm pêl
hoci cae| chwarae pêl
cnap a ffon hoci iâ| gêm
lacrós| ffon gôl pêl
ping-pong| bat gêm pêl ping-pong tenis
badminton| gêm raced
maneg bocsio| chwaraeon
gwisg y crefftau ymladd| chwaraeon jiwdo karate taekwondo
rhwyd gôl| chwaraeon
baner mewn twll| golff
sglefrio iâ|
polyn pysgota| pysgodyn
masg deifio| sgwba snorcel
crys rhedeg| sash
sgîs| eira sgi
sled| car llusg
carreg cyrlio| craig gêm
ergyd uniongyrchol| gêm llygad targed tarw nod
io-io| fyny lawr io-io tegan
barcud| esgyn hedfan
pistol dŵr| arf dryll llawddryll rifolfer
biliards| gêm wyth
pêl grisial| crisial ffantasi tylwyth teg
ffon hud| dewin dewines
gêm fideo| rheolydd
ffon reoli| fideo gêm
peiriant slot| gêm
dis| gêm
jig-so| cliw cydgloi darn jig-so pos
tedi bêr| moethus tegan wedi’i stwffio
piñata| dathliad parti
pêl ddrych| dawns disgo llewych parti
doliau sy’n nythu| dol sy’n rwsia
siwt rhofiau| cardiau gêm
siwt calonnau| cardiau gêm
siwt diemwntau| cardiau gêm
siwt clybiau| cardiau gêm
gwerinwr gwyddbwyll| gwariadwy twyllo
cellweiriwr| cardiau chwarae gêm
draig goch mahjong| coch gêm
cardiau chwarae blodau| blodyn Japaneaidd
celfyddydau perfformiadol| celf mwgwd theatr
ffrâm gyda llun| amgueddfa celf
palet arlunydd| amgueddfa celf paentiad
edafedd| gwnïo llinyn nodwydd rîl
nodwydd wnïo| brodwaith edeifion gwnïo pwythau teilwra
edau| crosio gwau pêl
cwlwm| clymog clymu plethu rhaff troi
sbectol| dillad llygad
sbectol haul| llygad tywyll
gogls| amddiffyn llygad nofio weldio
cot lab| arbrawf gwyddonydd meddyg
siaced ddiogelwch| argyfwng diogelwch
tei| dillad
crys T| dillad
jîns| dillad trwser
scarff| gwddf
menyg| llaw
côt| siaced
sanau| hosan
ffrog| dillad
cimono| dillad
sari| dillad gwisg
siwt nofio| gwisg
trôns| gwisg nofio siwt
siorts| dillad isa siwt nofio trôns
bicini| dillad nofio
dillad menywod| menyw
ffan llaw plyg| chwifio dawns oeri poeth swil
pwrs| darn arian dillad
bag llaw| dillad
cwd| bag dillad
bagiau siopa| bag gwesty
bag ysgol|
sandal thong| sandalau traeth thongs zōri
esgid dyn| dillad
esgidiau rhedeg| athletig dillad esgid
esgid gerdded| bacpacio cerdded gwersylla
esgid fflat| bale slip-on sliper
esgidiau sodlau uchel| dillad esgid menyw sawdl
sandal menyw| dillad esgid
esgidiau bale| dawnsio
esgid fenyw| dillad menyw
pig gwallt| Affro crib
coron| brenhines brenin dillad
het fenyw| dillad menyw
het silc| dillad
cap graddio| dathlu dillad het
cap pêl fas| pel fâs
helmed filitaraidd| byddin milwr rhyfelwr
helmed â chroes wen| croes cymorth het wyneb
gleiniau gweddïo| dillad gweddi mwclis
minlliw| colur
modrwy| diemwnt
gemfaen| diemwnt gem tlws
seinydd wedi’i ddiffodd| mud sain wedi’i tawelwch
seinydd| sŵn
seinydd ymlaen| isel siarad ton
seinydd uchel|
uchelseinydd| cyhoeddus uchel
megaffon| sirioli
corn bost| post
cloch|
cloch a slaes| gwaharddedig mud
sgôr cerddorol| cerddoriaeth
nodyn cerddorol| cerddoriaeth cân
nodau cerddorol| cerddoriaeth nodyn
meicroffon stiwdio| cerddoriaeth meic
llithrydd lefel| cerddoriaeth
dyrnau rheoli| cerddoriaeth
meicroffon| caraoce meic canu microffon
clustffon|
radio| fideo
sacsoffon| cerddoriaeth offeryn sacs
acordion| blwch gwasgu consertina
gitâr| cerddoriaeth offeyrn
allweddell| cerddoriaeth offeryn piano
trwmped| cerddoriaeth offeryn
ffidl| cerddoriaeth offeryn
banjo| cerddoriaeth llinynnau
drwm| cerddoriaeth ffyn curo
drwm hir| conga curiad rhythm
maracas| cerddoriaeth offeryn ratl taro ysgwyd
ffliwt| cerddoriaeth chwythbrennau cofiadur fife pibell
ffôn symudol|
ffôn symudol â saeth| galw
ffôn| teleffon
derbynnydd ffôn| derbyniwr galwad
peiriant galw| galwr
peiriant ffacs|
batri|
batri isel| egni electronig
plwg trydanol| trydan
cluniadur| cyfrifiadur personol
cyfrifiadur| bwrdd gwaith
argraffydd| cyfrifiadur
bysellfwrdd| cyfrifiadur
llygoden gyfrifiadurol| botwm
pelen lwybro| cyfrifiadur
disg mini| cyfrifiadur optegol
disg hyblyg| cyfrifiadur
disg optegol| blu-ray computer disk dvd optical
dvd| blu-ray cyfrifiadur disg
abacws| cyfrifiad
camera ffilm| sinema
fframiau ffilm| sinema
taflunydd ffilm| fideo sinema
clepiwr| ffilm
teledu| fideo
camera| fideo llun
camera â fflach| fideo
camera fideo|
casét fideo| tap vhs
chwyddwydr yn wynebu’r chwith| chwilio wynebu’r gwydr offeryn
chwyddwydr yn wynebu’r dde| chwilio chwyddo wynebu’r gwydr offeryn
cannwyll| golau
bwlb golau| comig syniad trydanol
tortsh| golau offeryn trydanol
llusern bapur coch| bar Japaneaidd
lamp diya| olew
llyfr nodiadau gyda chlawr addurnol| clawr
llyfr ynghau|
llyfr agored|
llyfr gwyrdd|
llyfr glas|
llyfr oren|
llyfrau| llyfr
llyfr nodiadau|
cyfriflyfr| llyfr nodiadau
tudalen gyda chwrl| cwrl dogfen
sgrôl| papur
tudalen yn wynebu i fyny| dogfen
papur newydd| newyddion
papur newydd wedi’i rolio| newyddion wedi’i
tabiau nodau tudalen| llyfrnod marc nod
nod tudalen| marc
label|
bag arian| doler
darn arian| aur metel trysor
papur arian yen| cyfredol banc
papur arian doler| cyfredol banc
papur arian ewro| cyfredol banc
papur arian punt| cyfredol banc
arian gydag adenydd| cyfredol banc papur
cerdyn credyd| arian banc card
derbynneb| cadw llyfrau cyfrifyddu prawf tystiolaeth
siart yn cynyddu â yen| banc marchnad twf
amlen| e-bost
e-bost| e-bost llythyren post ebost
amlen yn dyfod i mewn| derbyn e-bost llythyr
amlen gyda saeth| e-bost lawr
hambwrdd blwch allan| llythyr
hambwrdd mewnflwch| blwch
parsel| blwch
blwch post caeedig gyda banner wedi’i chodi| wedi’i
blwch post caeedig gyda banner wedi’i gostwng| wedi’i
blwch post agored gyda banner wedi’i chodi| wedi’i
blwch post agored gyda banner wedi’i gostwng| wedi’i
blwch post|
blwch pleidlais gyda phleidlais|
pensil|
nib du| pen
ysgrifbin|
beiro| blaengrwn
brwsh paent| paentio
pensil lliw|
memo| pensil nodyn ysgrifennu
cas friff| gwaith
ffolder ffeiliau| ffeil
agor ffolder ffeiliau| ffeil
rhanwyr mynegai cardiau| card
calendr| dyddiad
calendr rwygo|
llyfr nodiadau troellog| nodyn
calendr troellog| pad
mynegai cardiau| card rolodex
siart yn cynyddu| graff fyny twf
siart yn gostwng| graff lawr trend
siart bar| graff
clipfwrdd| rhestr
pin| gwthio
pin crwn|
clip papur|
clipiau papur wedi’u cysylltu| clip wedi’u linc
pren mesur| ymyl syth
pren mesur trionglog| set triongl
siswrn| offeryn
blwch ffeilio cardiau| card
ffeil gabinet| cabinet ffeilio
bin sbwriel|
clô| gau dan glo
clô agored| agor cloi datgloi
clô ac ysgrifbin| cloi inc nib
clô ynghau gydag allwedd| cloi diogel
allwedd| allweddair cloi
hen allwedd| cliw cloi
morthwyl| offeryn
bwyell| coed hollti pren torri
caib| cloddio offeryn
morthwyl a chaib| caib offeryn
morthwyl a sbaner| caib
dagr| arf cyllell
cleddyfau wedi croesi| arf
bom| comig
bwmerang| adlam Awstralia ôl-effaith
bwa saeth| saethwr sidydd
tarian| arf
llif gwaith coed| cadw offeryn saer
sbaner| offeryn
sgriwdreifar| offeryn sgriw
nyten a bollt| offeryn
gêr| offeryn
cywasgedd| feis offeryn
clorian| mantol offeryn pwysau
ffon wen| dall hygyrchedd
dolen| linc
cadwyni| cadwyn
bachyn| cromlin dal maglu pwynt gwerthu troseddwr
blwch offer| cist mecanydd
magnet| atyniad magnetig pedol
ysgol ddringo| cam dringo gris
distyllydd| cemeg offeryn
tiwb profi| arbrawf cemeg fferyllydd gwyddoniaeth lab
dysgl petri| bacteria bioleg biologydd lab meithrin
dna| biolegydd bywyd esblygiad geneteg genyn
microsgop| offeryn
telesgop| offeryn
antena lloeren|
chwistrell| doctor meddygaeth nodwydd sâl
diferyn o waed| meddyginiaeth mislif rhoi gwaed
pilsen| doctor meddygaeth sâl
bandej glynu|
bagl| anabledd brifo cymorth symudedd ffon
stethosgop| calon meddyg meddyginiaeth
pelydr-x| esgyrn meddyg meddygol pelydr-x sgerbwd
drws|
lifft| hosiad hygyrchedd
drych| adlewyrchiad adlewyrchydd sbecwlwm
ffenestr| agoriad awyr iach ffrâm golwg tryloyw
gwely| cysgu gwesty
soffa a lamp| gwesty
cadair| eistedd sedd
toiled|
offeryn sugno| cwpan rym plymiwr plymwr sugnedd toiled
cawod| dŵr
twba bath|
trap llygod| abwyd maglu llygoden
rasel| eillio miniog siafio
potel hufen| eli haul lleithydd siampw
pin diogelwch| cewyn roc pync
ysgubell| glanhau wrach ysgubo
basged| ffermio golchi dillad picnic
rholyn o bapur| papur toiled tywelion
bwced| casgen cerwyn stwc
sebon| bar dysgl glanhau trochion ymolchi
swigod| bytheirio glân sebon tanddwr torri gwynt
brwsh dannedd| deintyddol glanhau hylendid ystafell ymolchi
sbwng| amsugno glanhau mandyllog
diffoddydd tân| diffodd diffoddwr disychedu
troli siopa| cert
ysmygu|
arch| marwolaeth
carreg fedd| bedd mynwent
wrn angladd| marwolaeth
amwled nazar| glain haid llygad drwg talismon
hamsa| amddiffyniad amulet Fatima llaw Mair Miriam
moai| cerflun moyai wyneb
placard| arwydd piced protest
cerdyn adnabod| cymwysterau diogelwch dull trwydded
arwydd peiriant codi arian| atm awtomataidd banc clerc
arwydd sbwriel mewn bin|
dŵr yfed| diod
cadair olwyn| mynediad
ystafell ymolchi i ddynion| dyn toiled bach
ystafell ymolchi i fenywod| menyw toiled tŷbach
ystafell ymolchi| toiled
symbol babi| newid
tŷ bach| dŵr toiled tŷbach
arolygaeth pasbort|
tollau|
hawlio bagiau|
bagiau wedi’u gadael| wedi’u coffor
rhybudd| perygl
plant yn croesi| cerddwr plentyn traffig
dim mynediad| gwahardd traffig
wedi’i wahardd| dim gwahardd mynediad wedi’i
dim beiciau| beic cerbyd gwahardd
dim ysmygu| gwahardd
dim sbwriel| gwahardd
dŵr na ellir ei yfed| dwr gwahardd
dim cerddwyr| cerddwr gwahardd
dim ffonau symudol| ffôn gwahardd
neb o dan un deg wyth oed| oedran
ymbelydrol| arwydd
bioberyg| arwydd
saeth i fyny| cyfeiriad Gogledd
saeth i fyny-dde| cyfeiriad Gogledd-ddwyrain fyny-dde
saeth i’r dde| cyfeiriad Dwyrain i’r
saeth i lawr-dde| cyfeiriad De-ddwyrain lawr-dde
saeth i lawr| cyfeiriad
saeth i lawr-chwith| cyfeiriad De-orllewin lawr-chwith
saeth i’r chwith| cyfeiriad Gorllewin i’r
saeth i fyny-chwith| cyfeiriad Gogledd-orllewin fyny-chwith
saeth i fyny-lawr| fyny-lawr
saeth chwith-dde| chwith-dde
saeth i’r dde yn troi i’r chwith| i’r
saeth i’r chwith yn troi i’r dde| i’r
saeth i’r dde yn troi i fyny| i’r
saeth i’r dde yn troi i lawr| i’r
saethau clocwedd fertigol| ail-lwytho saeth
botwm saethau gwrthglocwedd| chwith saeth
saeth BACK|
saeth END| diwedd
saeth ON!| marc ON! ymlaen
saeth SOON| cyn hir
saeth TOP| fyny
man addoli| crefydd
symbol o atom| anffyddiwr
om| crefydd hindŵ
seren Dafydd| Iddew Iddewig
olwyn dharma| bwdhaidd crefydd
yin yang| crefydd tao taoaidd
croes ladin| crefydd cristnogol
croes uniongred| crefydd cristnogol
seren a chilgant| crefydd islam mwslim
symbol hedd| heddwch
menorah| canhwyllbren crefydd sêr canhwyllau
seren chwe ochr dotiog| ffortiwn
khanda| crefydd Sikh
yr Hwrdd| sidydd
y Tarw| sidydd ych
yr Efeilliaid| sidydd
y Cranc| sidydd
y Llew| sidydd
y Forwyn| morwyn sidydd
y Fantol| clorian cyfiawnder mantol sidydd
y Sgorpion| sgorpio sidydd
y Saethydd| saethwr sidydd
yr Afr| gafr sidydd
y Dyfrwr| cludwr dŵr sidydd
y Pysgod| sidydd
ophiuchus| cludwr neidr sarff sidydd
botwm cymysgu traciau| saeth wedi’i chroesi
botwm ailadrodd| clocwedd saeth
botwm ailadrodd sengl| clocwedd saeth unwaith
botwm chwarae| dde saeth triongl
botwm blaenyrru cyflym| dwbl saeth ymlaen
botwm trac nesaf| golygfa saeth triongl
botwm chwarae neu saib| saeth triongl
botwm cildroi| chwith saeth triongl
botwm cildroi cyflym| dwbl saeth
botwm trac olaf| golygfa saeth triongl
botwm i fyny| coch saeth
botwm i fyny cyflym| dwbl saeth
botwm i lawr| coch fyny saeth
botwm i lawr cyflym| dwbl saeth
botwm saib| bar dwbl fertigol
botwm stop| sgwâr
botwm recordio| cylch
botwm allfwrw|
sinema| camera ffilm
botwm pylu| disgleirdeb isel
botwm disglair| disgleirdeb
barau antena| bar cell symudol
diwifr| cyfrifiadur rhwydwaith rhyngrwyd
modd dirgryniad| ffôn
ffôn symudol wedi’i ddiffodd| cell diffodd wedi’i
arwydd benyw| benywaidd menyw
arwydd gwrw| dyn gwrywaidd
symbol trawsryweddol|
lluosi| arwydd canslo lluosiad
adio| arwydd mathemateg
tynnu| arwydd mathemateg
rhannu| arwydd mathemateg
arwydd hafal trwm| cydraddoldeb mathemateg
anfeidredd| byth cyfun diderfyn
ebychnod dwbl| atalnodiad bangbang marc
marc cwestiwn ag ebychnod| holnod ebychol
marc cwestiwn| atalnodiad
marc cwestiwn gwyn| amlinelliad atalnodiad
ebychnod gwyn| amlinelliad atalnodiad marc
ebychnod| atalnodiad marc pwysig
llinell donnog| atalnodiad tonnog
cyfnewid arian cyfredol| banc
arwydd doler drom| arian cyfredol
arwydd meddygol| esgwlapaidd meddyginiaeth staff
symbol ailgylchu|
gellesgen|
arwyddlun tryfer| angor llong
bathodyn enw|
symbol Japaneaidd am ddechreuwr| dechreuwr deilen gwyrdd
cylch coch gwag| mawr
marc tic gwyn trwm| wedi’i wneud gwneud gorffen
blwch pleidlais gyda thic| tic
marc tic trwm|
marc croes| canslo lluosi na nage anghywir
botwm croes| marc sgwâr
dolen gyrliog| cwrl
dolen gyrliog ddwbl| cwrl dwbl
marc aryneilio rhannol| rhan
asterics wyth pwynt|
seren wyth pwynt|
fflachiad|
hawlfraint|
cofrestredig|
nod masnach| marc
gorchudd bysell: #| bysell:
gorchudd bysell: *| bysell:
gorchudd bysell: 0| bysell:
gorchudd bysell: 1| bysell:
gorchudd bysell: 2| bysell:
gorchudd bysell: 3| bysell:
gorchudd bysell: 4| bysell:
gorchudd bysell: 5| bysell:
gorchudd bysell: 6| bysell:
gorchudd bysell: 7| bysell:
gorchudd bysell: 8| bysell:
gorchudd bysell: 9| bysell:
gorchudd bysell: 10| bysell:
mewnbwn llythrennau mawr ladin| lladin
mewnbwn llythrennau bach lladin| abcch
mewnbwn symbylau|
mewnbwn llythrennau lladin| abc gwyddor
botwm A (grwp gwaed)| (grwp gwaed)
botwm AB (grwp gwaed)| (grwp gwaed)
botwm B (grwp gwaed)| (grwp gwaed)
botwm CL|
botwm COOL|
botwm FREE|
gwybodaeth|
botwm ID| adnabod
llythyren M mewn cylch|
botwm NEW| newydd
botwm NG|
botwm O (grwp gwaed)| (grwp gwaed)
botwm OK| ocê
botwm P| parcio
botwm SOS| help
botwm UP!| UP! fyny marc
botwm VS| erbyn
katakana koko mewn sgwâr| Japaneaidd
katakana sa mewn sgwâr| Japaneaidd
ideograff lleuad mewn sgwâr| Japaneaidd
ideograff bodoli mewn sgwâr| Japaneaidd
ideograff bys mewn sgwâr| Japaneaidd
ideograff mantais mewn cylch| Japaneaidd
ideograff rhannu mewn sgwâr| Japaneaidd
ideograff negyddiad mewn sgwâr| Japaneaidd
ideograff gwaharddiad mewn sgwâr| Japaneaidd
ideograff derbyn mewn cylch| Tsieineaidd
ideograff cais mewn sgwâr| Tsieineaidd
ideograff gyda’i gilydd mewn sgwâr| gyda’i Tsieineaidd
ideograff gwag mewn sgwâr| Tsieineaidd
ideograff cyfarchion mewn cylch| llongyfarchiad llongyfarchiadau Tsieineaidd
ideograff cyfrinach mewn cylch| Tsieineaidd
ideograff gweithredu mewn sgwâr| Tsieineaidd
ideograff llawnder mewn sgwâr| Tsieineaidd
cylch coch| geometrig
cylch oren|
cylch melyn|
cylch gwyrdd|
cylch glas| geometrig
cylch piws|
cylch brown|
cylch du| geometrig
cylch gwyn| geometrig
sgwâr coch|
sgwâr oren|
sgwâr melyn|
sgwâr gwyrdd|
sgwâr glas|
sgwâr piws|
sgwâr brown|
sgwâr mawr du| geometrig
sgwâr mawr wyn| geometrig
sgwâr canolig du| geometrig
sgwâr canolig gwyn| geometrig
sgwâr canolig-bach du| geometrig canolig-bach
sgwâr canolig-bach gwyn| geometrig canolig-bach
sgwâr bach du| geometrig
sgwâr bach gwyn| geometrig
diemwnt mawr oren| geometrig
diemwnt mawr glas| geometrig
diemwnt bach oren| geometrig
diemwnt bach glas| geometrig
triongl coch yn pwyntio tuag i fyny| geometrig
triongl coch yn pwyntio tuag i lawr| geometrig
diemwnt â dot| comig geometric fewn
botwm radio| geometrig
botwm sgwâr gwyn| amlinelliad geometrig
botwm sgwâr du| geometrig
baner frith| rasio sgwariog
baner drionglog| post
baneri wedi croesi| croes dathliad Japaneaidd
chwifio baner ddu|
chwifio baner wen|
baner enfys| pride
baner las, pinc a gwyn| las, trawsryweddol
baner môr-leidr| môr-leidr Jolly Roger trysor ysbeilio
baner: Ynys Ascension| baner:
baner: Andorra| baner:
baner: Emiradau Arabaidd Unedig| baner:
baner: Afghanistan| baner:
baner: Antigua a Barbuda| baner:
baner: Anguilla| baner:
baner: Albania| baner:
baner: Armenia| baner:
baner: Angola| baner:
baner: Antarctica| baner:
baner: Yr Ariannin| baner:
baner: Samoa America| baner:
baner: Awstria| baner:
baner: Awstralia| baner:
baner: Aruba| baner:
baner: Ynysoedd Åland| baner:
baner: Aserbaijan| baner:
baner: Bosnia a Herzegovina| baner:
baner: Barbados| baner:
baner: Bangladesh| baner:
baner: Gwlad Belg| baner:
baner: Burkina Faso| baner:
baner: Bwlgaria| baner:
baner: Bahrain| baner:
baner: Burundi| baner:
baner: Benin| baner:
baner: Saint Barthélemy| baner:
baner: Bermuda| baner:
baner: Brunei| baner:
baner: Bolifia| baner:
baner: Antilles yr Iseldiroedd| baner:
baner: Brasil| baner:
baner: Y Bahamas| baner:
baner: Bhutan| baner:
baner: Ynys Bouvet| baner:
baner: Botswana| baner:
baner: Belarws| baner:
baner: Belize| baner:
baner: Canada| baner:
baner: Ynysoedd Cocos (Keeling)| baner: (Keeling)
baner: Y Congo - Kinshasa| baner:
baner: Gweriniaeth Canolbarth Affrica| baner:
baner: Y Congo - Brazzaville| baner:
baner: Y Swistir| baner:
baner: Côte d’Ivoire| baner: d’Ivoire
baner: Ynysoedd Cook| baner:
baner: Chile| baner:
baner: Camerŵn| baner:
baner: Tsieina| baner:
baner: Colombia| baner:
baner: Ynys Clipperton| baner:
baner: Costa Rica| baner:
baner: Ciwba| baner:
baner: Cabo Verde| baner:
baner: Curaçao| baner:
baner: Ynys y Nadolig| baner:
baner: Cyprus| baner:
baner: Tsiecia| baner:
baner: Yr Almaen| baner:
baner: Diego Garcia| baner:
baner: Djibouti| baner:
baner: Denmarc| baner:
baner: Dominica| baner:
baner: Gweriniaeth Dominica| baner:
baner: Algeria| baner:
baner: Ceuta a Melilla| baner:
baner: Ecuador| baner:
baner: Estonia| baner:
baner: Yr Aifft| baner:
baner: Gorllewin Sahara| baner:
baner: Eritrea| baner:
baner: Sbaen| baner:
baner: Ethiopia| baner:
baner: Yr Undeb Ewropeaidd| baner:
baner: Y Ffindir| baner:
baner: Fiji| baner:
baner: Ynysoedd y Falkland/Malvinas| baner: Falkland/Malvinas
baner: Micronesia| baner:
baner: Ynysoedd Ffaro| baner:
baner: Ffrainc| baner:
baner: Gabon| baner:
baner: Y Deyrnas Unedig| baner:
baner: Grenada| baner:
baner: Georgia| baner:
baner: Guyane Ffrengig| baner:
baner: Ynys y Garn| baner:
baner: Ghana| baner:
baner: Gibraltar| baner:
baner: Yr Ynys Las| baner:
baner: Gambia| baner:
baner: Gini| baner:
baner: Guadeloupe| baner:
baner: Gini Gyhydeddol| baner:
baner: Gwlad Groeg| baner:
baner: De Georgia ac Ynysoedd Sandwich y De| baner:
baner: Guatemala| baner:
baner: Guam| baner:
baner: Guiné-Bissau| baner: Guiné-Bissau
baner: Guyana| baner:
baner: Hong Kong SAR Tsieina| baner:
baner: Ynys Heard ac Ynysoedd McDonald| baner:
baner: Honduras| baner:
baner: Croatia| baner:
baner: Haiti| baner:
baner: Hwngari| baner:
baner: Yr Ynysoedd Dedwydd| baner:
baner: Indonesia| baner:
baner: Iwerddon| baner:
baner: Israel| baner:
baner: Ynys Manaw| baner:
baner: India| baner:
baner: Tiriogaeth Brydeinig Cefnfor India| baner:
baner: Irac| baner:
baner: Iran| baner:
baner: Gwlad yr Iâ| baner:
baner: Yr Eidal| baner:
baner: Jersey| baner:
baner: Jamaica| baner:
baner: Gwlad Iorddonen| baner:
baner: Japan| baner:
baner: Kenya| baner:
baner: Kyrgyzstan| baner:
baner: Cambodia| baner:
baner: Kiribati| baner:
baner: Comoros| baner:
baner: Saint Kitts a Nevis| baner:
baner: Gogledd Corea| baner:
baner: De Corea| baner:
baner: Kuwait| baner:
baner: Ynysoedd Cayman| baner:
baner: Kazakhstan| baner:
baner: Laos| baner:
baner: Libanus| baner:
baner: Saint Lucia| baner:
baner: Liechtenstein| baner:
baner: Sri Lanka| baner:
baner: Liberia| baner:
baner: Lesotho| baner:
baner: Lithwania| baner:
baner: Lwcsembwrg| baner:
baner: Latfia| baner:
baner: Libya| baner:
baner: Moroco| baner:
baner: Monaco| baner:
baner: Moldofa| baner:
baner: Montenegro| baner:
baner: Saint Martin| baner:
baner: Madagascar| baner:
baner: Ynysoedd Marshall| baner:
baner: Gogledd Macedonia| baner:
baner: Mali| baner:
baner: Myanmar (Burma)| baner: (Burma)
baner: Mongolia| baner:
baner: Macau SAR Tsieina| baner:
baner: Ynysoedd Gogledd Mariana| baner:
baner: Martinique| baner:
baner: Mauritania| baner:
baner: Montserrat| baner:
baner: Malta| baner:
baner: Mauritius| baner:
baner: Y Maldives| baner:
baner: Malawi| baner:
baner: Mecsico| baner:
baner: Malaysia| baner:
baner: Mozambique| baner:
baner: Namibia| baner:
baner: Caledonia Newydd| baner:
baner: Niger| baner:
baner: Ynys Norfolk| baner:
baner: Nigeria| baner:
baner: Nicaragua| baner:
baner: Yr Iseldiroedd| baner:
baner: Norwy| baner:
baner: Nepal| baner:
baner: Nauru| baner:
baner: Niue| baner:
baner: Seland Newydd| baner:
baner: Oman| baner:
baner: Panama| baner:
baner: Periw| baner:
baner: Polynesia Ffrengig| baner:
baner: Papua Guinea Newydd| baner:
baner: Y Philipinau| baner:
baner: Pakistan| baner:
baner: Gwlad Pwyl| baner:
baner: Saint-Pierre-et-Miquelon| baner: Saint-Pierre-et-Miquelon
baner: Ynysoedd Pitcairn| baner:
baner: Puerto Rico| baner:
baner: Tiriogaethau Palesteinaidd| baner:
baner: Portiwgal| baner:
baner: Palau| baner:
baner: Paraguay| baner:
baner: Qatar| baner:
baner: Réunion| baner:
baner: Rwmania| baner:
baner: Serbia| baner:
baner: Rwsia| baner:
baner: Rwanda| baner:
baner: Saudi Arabia| baner:
baner: Ynysoedd Solomon| baner:
baner: Seychelles| baner:
baner: Swdan| baner:
baner: Sweden| baner:
baner: Singapore| baner:
baner: Saint Helena| baner:
baner: Slofenia| baner:
baner: Svalbard a Jan Mayen| baner:
baner: Slofacia| baner:
baner: Sierra Leone| baner:
baner: San Marino| baner:
baner: Senegal| baner:
baner: Somalia| baner:
baner: Suriname| baner:
baner: De Swdan| baner:
baner: São Tomé a Príncipe| baner:
baner: El Salvador| baner:
baner: Sint Maarten| baner:
baner: Syria| baner:
baner: Eswatini| baner:
baner: Tristan da Cunha| baner:
baner: Ynysoedd Turks a Caicos| baner:
baner: Tsiad| baner:
baner: Tiroedd Deheuol ac Antarctig Ffrainc| baner:
baner: Togo| baner:
baner: Gwlad Thai| baner:
baner: Tajicistan| baner:
baner: Tokelau| baner:
baner: Timor-Leste| baner: Timor-Leste
baner: Tyrcmenistan| baner:
baner: Tiwnisia| baner:
baner: Tonga| baner:
baner: Twrci| baner:
baner: Trinidad a Tobago| baner:
baner: Tuvalu| baner:
baner: Taiwan| baner:
baner: Tanzania| baner:
baner: Wcráin| baner:
baner: Uganda| baner:
baner: Ynysoedd Pellennig UDA| baner:
baner: Y Cenhedloedd Unedig| baner:
baner: Yr Unol Daleithiau| baner:
baner: Uruguay| baner:
baner: Uzbekistan| baner:
baner: Y Fatican| baner:
baner: Saint Vincent a’r Grenadines| baner: a’r
baner: Venezuela| baner:
baner: Ynysoedd Gwyryf Prydain| baner:
baner: Ynysoedd Gwyryf yr Unol Daleithiau| baner:
baner: Fietnam| baner:
baner: Vanuatu| baner:
baner: Wallis a Futuna| baner:
baner: Samoa| baner:
baner: Kosovo| baner:
baner: Yemen| baner:
baner: Mayotte| baner:
baner: De Affrica| baner:
baner: Zambia| baner:
baner: Zimbabwe| baner:
baner: Lloegr| baner:
baner: Yr Alban| baner:
baner: Cymru| baner:
`
