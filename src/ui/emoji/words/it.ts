/*
 * Made from version 45.0.0 of the packages cldr-annotations-modern and cldr-annotations-derived-modern, which
 * are under the Unicode licence 3.0, Copyright (c) Unicode, Inc.
 */

/** As `EMOJI_WORDS`, in another language. */
export const emojiWords = `
100 punti| punteggio pieno perfetto
pulsante con numeri| inserire tastierino numerico
faccina con un gran sorriso| che sogghigna risata sogghignare
faccina con un gran sorriso e occhi spalancati| sorridente risata sorridere
faccina con sorriso e occhi sorridenti| bocca aperta gran felici risata
faccina raggiante con occhi felici| risata sogghignare
sorriso a bocca aperta con occhi chiusi|
faccina con un gran sorriso e goccia di sudore| teso
ridere a crepapelle|
faccina con lacrime di gioia| piangere dal ridere risata ahahah
faccina con sorriso accennato| mezzo bocca chiusa
faccina sottosopra| capovolta scombussolata
faccina che si scioglie| dissolversi liquefarsi liquido sciogliersi sparire squagliarsi
faccina che fa l’occhiolino| l’occhiolino fare
faccina con occhi sorridenti| felice sorriso contento contenta
faccina con sorriso e aureola| angioletto sorridente
faccina con cuoricini| adorazione colpo fulmine innamorata
faccina con sorriso e occhi a cuore| amore
colpo di fulmine| faccia sorridente occhi stelline
faccina che manda un bacio| baci
faccina che bacia| bacio
faccina sorridente| delineata rilassata
faccina che bacia con occhi chiusi| baciare bacio
faccina che bacia con occhi sorridenti| manda baci sorridente
faccina sorridente con lacrima| emozionato grato orgoglioso rincuorato
faccina che si lecca i baffi| buono cibo delizioso gnam
faccina che mostra la lingua| con fuori linguaccia
faccina che fa l’occhiolino e mostra la lingua| l’occhiolino linguaccia con scherzo
faccina impazzita| grande occhio piccolo
faccina che strizza gli occhi e mostra la lingua| bleah con gran sorriso linguaccia orribile
faccina avida di denaro| avidità guadagnare ricchezza soldi
faccina che abbraccia| abbraccio sorriso
faccina con mano sulla bocca| oops
faccina con occhi aperti e mano sulla bocca| imbarazzo incredulità meraviglia sorpresa spavento stupore
faccina che sbircia tra le dita| fissare incuriosito sbirciare spiare
faccina che zittisce| silenzio zittire
faccina concentrata| concentrarsi pensare
faccina che fa il saluto| militare signorsì soleggiato truppe
faccina con bocca con cerniera| cucita comment non posso parlare zitto
faccia con sopracciglia alzate| diffidente scettico
faccina neutra| impassibile comment
faccina inespressiva| comment
faccina senza bocca| non posso parlare
faccina tratteggiata| depresso introverso invisibile nascondersi scomparire sparire
testa tra le nuvole| annebbiato distratto sbadato
faccina con sorrisetto| che sorride furbetto malizioso
faccina contrariata| triste
faccina con occhi al cielo| guardare altrove roteare gli sollevare
faccina con smorfia|
faccina che espira| ansimare espirare fischiare sollievo stanco sussurrare
faccina bugiarda| bugia bugiardo naso lungo pinocchio
faccina tremante| shock terremoto tremare
faccina sollevata|
faccina pensierosa| scoraggiata
faccina assonnata| assonnato dormire sonno
faccina che sbava| bava sbavare
faccina che dorme| sonno buonanotte
faccina con mascherina| maschera
faccina con termometro| ammalato febbre influenza malato malata malattia
faccina con la testa bendata| bende dolore farsi male fasciarsi
faccina nauseata| nausea vomito
faccina che vomita| nausea vomito
faccina che starnutisce| raffreddore starnuto
faccina accaldata| caldo sudata febbricitante sudore
faccina congelata| blu freddo gelone ipotermia
faccina stordita| con occhi semiaperti frastornato vertigini
faccina frastornata| testa che gira
faccina con occhi a spirale| confuso ipnotizzato nausea problema stordito
testa che esplode| scioccato
faccina con cappello da cowboy|
faccina che festeggia| cappellino festa festeggiamenti party trombetta
faccina travestita| incognito naso occhiali travestimento
faccina con sorriso e occhiali da sole| spensierato figo
faccina nerd| occhiali secchione studioso
faccina con monocolo| sospetto
faccina confusa|
faccina perplessa| così deluso dubbioso meh perplesso scettico
faccina preoccupata| preoccupazione
faccina leggermente imbronciata| corrucciato imbronciato mettere muso
faccina imbronciata| corrucciato imbronciato mettere muso
faccina con bocca aperta| sorpreso stupito
faccina sorpresa| sbalordita
faccina stupita| scioccata sorpresa
faccina imbarazzata| confuso con guance rosse imbarazzato
faccina supplichevole| sull’orlo delle lacrime implorare quasi
faccina che trattiene le lacrime| arrabbiato fiero piangere resistere triste
faccina imbronciata con bocca aperta| corrucciata
faccina angosciata| sofferente
faccina impaurita| paura
faccina sudata in ansia| blu sotto pressione
faccina delusa ma sollevata| deluso sollevato
faccina che piange| lacrime piangere triste tristezza
faccina disperata| lacrime piangere pianto
faccina terrorizzata| grido paura
faccina frustrata|
faccina perseverante|
faccina delusa| delusione
faccina abbattuta sudata| delusione sudore
faccina esausta| sfinita
faccina stanca|
faccina che sbadiglia| annoiata annoiato sbadiglio sonno stanca stanco
faccina che sbuffa| arrabbiarsi sbuffare
faccina accigliata| arrabbiata broncio rossa imbronciata muso arrabbiato
faccina arrabbiata| rabbia
faccina con simboli sulla bocca| imprecare
faccina con sorriso e corna|
faccina arrabbiata con corna| diavolo
teschio| favola morte mostro
teschio con ossa incrociate| letale morte pericolo
cacca| popò pupù
faccina pagliaccio| clown
orco| faccina favola mostro giapponese
goblin| elfo folletto malefico mostro
fantasma| favola halloween scherzo storie fantasmi
alieno| extraterrestre faccina UFO
mostro alieno| faccina favola UFO
faccina di robot|
gatto che sorride| aperta bocca faccina
gatto che sogghigna| faccina con occhi sorridenti ghigno
gatto con lacrime di gioia| faccina
gatto innamorato| amore cuore faccina sorridente con occhi
gatto con sorriso sarcastico| faccina ironico
gatto che manda baci| bacio faccina occhi chiusi
gatto esterrefatto| faccina mio Dio
gatto che piange| faccina piangere
gatto imbronciato| broncio faccina muso
non vedo| scimmietta
non sento| scimmietta
non parlo| scimmietta
lettera d’amore| busta con cuore d’amore romanticismo
cuore con freccia| amore cupido emozione
cuore con fiocco| emozione San Valentino
cuore che luccica| amore emozionato emozione luccichio
cuore che cresce| amore emozionato nervoso
cuore che batte| amore battito pulsazione
cuori che girano| adorabile amore carino cuore
due cuori| amore emozione innamorati
decorazione con cuore|
punto esclamativo a cuore| punteggiatura simbolo
cuore infranto| emozione spezzato
cuore in fiamme| amore bruciare sacro lussuria passione
cuore guarito| con bende guarigione guarire sentirsi meglio
cuore rosso| amore
cuore rosa| amore emozione
cuore arancione| emozione
cuore giallo| emozione
cuore verde| emozione
cuore blu| emozione
cuore azzurro| celeste
cuore viola| emozione
cuore marrone| emozione
cuore nero| dolore tristezza
cuore grigio| ardesia argento
cuore bianco| emozione
impronta della bocca| bacio labbra romanticismo segno delle
rabbia| arrabbiato emozione fumetto simbolo
collisione| emozione fumetto simbolo
stella con scia| emozione fumetto stelle vedere vorticoso
gocce di sudore| bagno emozione fumetto sudato
nuvola di polvere| emozione fuga fumetto scappare
buco| fumetto nero
fumetto| dialogo
occhio nel fumetto| nuvoletta testimone
nuvoletta nera| dialogo fumetto
nuvoletta rabbia| dialogo fumetto
nuvoletta| fumetto
sonno| dormire russare Zzz
mano che saluta| salutare ciao salve buongiorno
dorso mano alzata|
mano aperta| cinque dita alzata palmo della
mano alzata| carta
saluto vulcaniano| Spock Star Trek
mano rivolta a destra| verso
mano rivolta a sinistra| verso
mano con il palmo verso il basso| cacciare congedare imporre
mano con il palmo verso l’alto| l’alto offrire prendere raccogliere richiamare
mano che spinge a sinistra| aspettare fermare palmo rifiutare spingere
mano che spinge a destra| aspettare fermare palmo rifiutare spingere
mano che fa OK| segno va bene d’accordo perfetto
mano a pigna| dita unite gesto della interrogativo sarcastico
mano che fa il gesto del pizzico| piccola quantità poco po’ pochino
vittoria| forbice mano segno yeah
dita incrociate| fortuna incrociare mano speriamo
mano con indice e pollice incrociati| amore costoso cuore denaro schioccare soldi
gesto ti amo| tvb
segno delle corna| fare rock and roll
mano con gesto di chiamata| chiamare telefonare
indice verso sinistra| dito
indice verso destra| dito
indice alzato| dito
dito medio| insulto offendere
indice abbassato| dito giù
indice verso l’alto| dito l’alto indicare
indice verso l’osservatore| indicare l’osservatore puntare
pollice in su| mano segno mi piace va bene bravo brava
pollice verso| giù mano
pugno| alzato sasso
pugno chiuso| mano
pugno a sinistra|
pugno a destra|
mani che applaudono| applaudire applauso applausi bravo brava complimenti
mani alzate| evviva urrà vittoria
mani a cuore| amore amo voglio bene
mani aperte| aperta mano segno delle
mani unite in alto| preghiera
stretta di mano| conoscere presentarsi accordo
mani giunte| gesto mano pregare preghiera grazie per favore prego scusa scusi
mano che scrive| scrivere
smalto per unghie| cosmetici manicure
selfie| autoscatto fotocamera telefono
bicipite| forte fumetto muscolo teso forza
protesi robotica per il braccio| accessibilità
protesi robotica per la gamba| accessibilità
gamba| arto calcio
piede| calciare camminare
orecchio| corpo
orecchio con apparecchio acustico| accessibilità non udente udenti protesi acustica
naso| corpo faccia
cervello| intelligente
organo del cuore| battito cardiologia pulsazione
polmoni| espirazione inspirazione organo respirazione respiro
dente| dentista
osso| scheletro
occhi| faccia
occhio| corpo faccia
lingua| corpo faccia
bocca| corpo faccia labbra
bocca che morde il labbro| ansia disagio flirtare nervoso paura preoccupato
neonato| bebè figlio persone bambino bambina
bimbo| giovane
bambino| persone ragazzino
bambina| persone ragazzina
persona| adulto
persona bionda| biondo persone
uomo| maschio persone
persona con la barba|
uomo con la barba|
donna con la barba|
uomo: capelli rossi| maschio persone uomo:
uomo: capelli ricci| maschio persone uomo:
uomo: capelli bianchi| maschio persone uomo:
uomo: calvo| maschio persone uomo:
donna| femmina persone
donna: capelli rossi| donna: femmina persone
persona: capelli rossi| adulto persona:
donna: capelli ricci| donna: femmina persone
persona: capelli ricci| adulto persona:
donna: capelli bianchi| donna: femmina persone
persona: capelli bianchi| adulto persona:
donna: calvo| donna: femmina persone
persona: calvo| adulto persona:
donna bionda| femmina
uomo biondo| maschio
persona anziana| adulto anziano
uomo anziano| nonno persone
donna anziana| nonna persone
persona corrucciata| gesto
uomo corrucciato| gesto maschio
donna corrucciata| femmina gesto
persona imbronciata| gesto
uomo imbronciato| gesto maschio
donna imbronciata| femmina gesto
persona che fa segno di no| faccina gesto rifiuto non bene vietato
uomo con gesto di rifiuto| proibito
donna con gesto di rifiuto| proibito
persona con gesto OK| tutto bene
uomo con gesto OK| d’accordo
donna con gesto OK| d’accordo
persona al punto informazioni| assistenza persone
uomo al punto informazioni| indicazione sarcastico
donna al punto informazioni| indicazione sarcastica
persona con mano alzata| felice gesto
uomo con mano alzata| gesto
donna con mano alzata| gesto
persona con problemi di udito| accessibilità difficoltà uditive sordità
uomo con problemi di udito| sordità sordo difficoltà uditive
donna con problemi di udito| difficoltà uditive sorda sordità
persona che fa un inchino profondo| gesto dispiace scusa scusi mi dispiace
uomo che fa inchino profondo| gesto scuse
donna che fa inchino profondo| gesto scuse
persona esasperata| esasperazione facepalm incredulità mano fronte
uomo esasperato| esasperazione facepalm gesto
donna esasperata| esasperazione facepalm gesto
persona che scrolla le spalle| dubbio indifferenza noncuranza alzate non lo so boh
uomo che scrolla le spalle| dubitare gesto indifferenza
donna che scrolla le spalle| dubitare gesto indifferenza
persona che lavora nella sanità| infermiera infermiere medico terapista
operatore sanitario| camice dottore ospedale uomo
operatrice sanitaria| camice donna dottoressa ospedale
studente| diploma studentessa
studente maschio| laurea ragazzo
studentessa| femmina laurea ragazza
insegnante| maestra maestro professore professoressa
professore| insegnante scuola studio
professoressa| insegnante scuola studio
giudice| bilancia giustizia
giudice uomo| bilancia giustizia
giudice donna| bilancia giustizia
agricoltore| allevatore contadino giardiniere
contadino| allevatore fattoria uomo
contadina| allevatrice donna fattoria
persona che cucina| chef cuoco
cuoco| chef cucinare uomo
cuoca| chef cucinare donna
meccanico| elettricista idraulico tecnico specializzato
meccanico uomo| chiave inglese idraulico tecnico specializzato
meccanico donna| chiave inglese idraulico tecnico specializzato
persona che lavora in fabbrica| assemblaggio industria operaio
operaio| fabbrica industria uomo
operaia| donna fabbrica industria
persona che fa un lavoro d’ufficio| architetto business impiegato manager d’ufficio
impiegato| architetto business manager ufficio uomo
impiegata| architetto business donna manager ufficio
persona che lavora in campo scientifico| biologo chimico fisico ingegnere scienziato
scienziato| biologia chimica scienza uomo
scienziata| biologia chimica donna scienza
persona esperta di tecnologia| inventore programmatore software sviluppatore tecnologo
tecnologo| computer programmatore sviluppatore uomo
tecnologa| computer donna programmatrice sviluppatrice
cantante| attore intrattenitore rock star
cantante uomo| attore musica star
cantante donna| attrice musica star
artista| tavolozza
artista uomo| arte pittore
artista donna| arte pittrice
pilota| aereo
pilota uomo| aereo aeroplano
pilota donna| aereo aeroplano
astronauta| razzo
astronauta uomo| razzo spazio
astronauta donna| razzo spazio
pompiere| vigile del fuoco
pompiere uomo| incendio vigile del fuoco
pompiere donna| incendio vigile del fuoco
agente di polizia| persone poliziotto
poliziotto uomo| agente divisa polizia
poliziotta| agente divisa donna polizia
detective| investigatore mistero
investigatore| detective spia uomo
investigatrice| detective donna spia
guardia|
guardia uomo| maschio
guardia donna| femmina
ninja| guerriero invisibile nascosto
operaio edile| persone
operaio edile uomo| costruzioni edificio
operaia edile| costruzioni donna edificio
persona con corona| monarca nobile regale regina
principe|
principessa| favola persone
persona con turbante| persone
uomo con turbante| maschio
donna con turbante| femmina
uomo con zucchetto cinese| persone
donna con velo| foulard hijab
persona in smoking| sposo
uomo in smoking|
donna in smoking|
persona con velo| matrimonio sposa
sposo con velo|
sposa con velo|
donna incinta| gravidanza
uomo incinto| gonfio gravido pancia pieno
persona incinta| gonfio gravido incinto pancia pieno
allattare| allattamento seno
donna che allatta| allattamento bebè nutrire
uomo che allatta| allattamento bebè nutrire
persona che allatta| allattamento bebè nutrire
angioletto| angelo faccina favola
Babbo Natale| festa
Mamma Natale|
Santa Claus| Natale
supereroe| eroina supereroina superpoteri
supereroe uomo| eroe
supereroina| donna superpoteri
supercattivo| cattivo criminale superpotere
supercattivo uomo| cattivo criminale superpotere
supercattiva| cattivo criminale donna superpotere
mago| strega stregone
mago uomo| stregone
maga| strega
fata| Oberon Puck Titania
folletto alato| Oberon Puck
fata donna| Titania
vampiro| Dracula morto vivente
vampiro uomo| Dracula morto vivente
vampira| non morto
sirena|
tritone|
sirena donna|
elfo| magico
elfo uomo| magico
elfo donna| magico
genio| djinn
genio uomo| djinn
genio donna| djinn
zombie| morto vivente
zombie uomo| morto vivente
zombie donna| morto vivente
troll| fantasia favola fiaba mostro
persona che riceve un massaggio| centro estetico facciale
uomo che riceve un massaggio| faccia viso per
donna che riceve un massaggio| faccia viso per
taglio di capelli| bellezza salone
taglio di capelli per uomo| bellezza
taglio di capelli per donna| bellezza
pedone| camminare passeggiata uomo
uomo che cammina| camminare passeggiata pedone
donna che cammina| camminare passeggiata pedone
persona in piedi| stare
uomo in piedi|
donna in piedi|
persona inginocchiata| ginocchio inginocchiarsi
uomo inginocchiato| ginocchio inginocchiarsi
donna inginocchiata| ginocchio inginocchiarsi
persona con bastone di orientamento| accessibilità cecità
uomo con bastone bianco di orientamento| accessibilità ipovedente ipovedenti non vedente vedenti
donna con bastone bianco di orientamento| accessibilità ipovedente ipovedenti non vedente vedenti
persona su sedia a rotelle motorizzata| accessibilità
uomo su sedia a rotelle motorizzata| accessibilità carrozzina
donna su sedia a rotelle motorizzata| accessibilità carrozzina
persona su sedia a rotelle manuale| accessibilità
uomo su sedia a rotelle manuale| accessibilità carrozzina
donna su sedia a rotelle manuale| accessibilità carrozzina
persona che corre| corsa maratona sport correre
uomo che corre| correre corsa sport
donna che corre| correre corsa sport
donna che balla| ballare
uomo che balla| ballare
uomo con completo che levita| elegante vestito
persone con orecchie da coniglio| donna ragazza
uomini con orecchie da coniglio| ballerino party uomo
donne con orecchie da coniglio| ballerina donna party
persona in sauna| bagno turco
uomo in sauna| bagno turco
donna in sauna| bagno turco
persona che scala| scalatore
scalatore| uomo che scala
scalatrice| donna che scala
schermidore| fioretto persona scherma spada
ippica| cavallo corsa corse fantino
sciatore| neve sci settimana bianca sport
persona sullo snowboard| sport uomo
persona che gioca a golf| buca giocatore mazza pallina tiro
golfista uomo| golf mazza sport
golfista donna| golf mazza sport
persona che fa surf| sport
surfista uomo| sport surf tavola
surfista donna| sport surf tavola
persona in barca a remi|
uomo in barca a remi|
donna in barca a remi|
persona che nuota| nuotare nuoto sport
nuotatore| nuoto piscina sport uomo
nuotatrice| donna nuoto piscina sport
persona che fa rimbalzare una palla| basket campo giocatore
uomo che fa rimbalzare una palla| sport
donna che fa rimbalzare una palla| sport
persona che solleva pesi| bilanciere massimi sollevamento sport
uomo che solleva pesi| bilanciere sport
donna che solleva pesi| bilanciere sport
ciclista| bici
ciclista uomo| bici bicicletta sport
ciclista donna| bici bicicletta sport
ciclista di mountain bike|
ciclista uomo di mountain bike| bici bicicletta sport
ciclista donna di mountain bike| bici bicicletta sport
persona che fa la ruota| ginnasta ginnastica
uomo che fa la ruota| ginnastica sport
donna che fa la ruota| ginnastica sport
persone che fanno la lotta| sport wrestler wrestling
lottatori| lotta sport uomo wrestling
lottatrici| donna lotta sport wrestling
persona che gioca a pallanuoto| acqua piscina
pallanuotista uomo| pallanuoto piscina sport
pallanuotista donna| pallanuoto piscina sport
persona che gioca a pallamano| palla sport
pallamanista uomo| pallamano sport
pallamanista donna| pallamano sport
persona che fa giocoleria| abilità equilibrio giocoliere
giocoliere uomo| abilità equilibrio
giocoliere donna| abilità equilibrio
persona in posizione del loto| meditazione yoga
uomo in posizione del loto| meditazione yoga
donna in posizione del loto| meditazione yoga
persona che fa il bagno| fare lavarsi
persona a letto| dormire hotel notte
persone che si tengono per mano| coppia tiene tenersi amico amica amici amiche
due donne che si tengono per mano| coppia tenersi
uomo e donna che si tengono per mano| coppia tenersi
due uomini che si tengono per mano| coppia persone tenersi
bacio tra coppia| baciarsi coppietta persone
bacio tra coppia: donna e uomo| baciarsi coppia: coppietta persone
bacio tra coppia: uomo e uomo| baciarsi coppia: coppietta persone
bacio tra coppia: donna e donna| baciarsi coppia: coppietta persone
coppia con cuore| persone romanticismo
coppia con cuore: donna e uomo| cuore: persone romanticismo
coppia con cuore: uomo e uomo| cuore: persone romanticismo
coppia con cuore: donna e donna| cuore: persone romanticismo
famiglia| bambino mamma papà persone
famiglia: uomo, donna e bambino| famiglia: uomo, mamma papà persone
famiglia: uomo, donna e bambina| bambino famiglia: uomo, mamma papà persone
famiglia: uomo, donna, bambina e bambino| famiglia: uomo, donna, mamma papà persone
famiglia: uomo, donna, bambino e bambino| famiglia: uomo, donna, mamma papà persone
famiglia: uomo, donna, bambina e bambina| bambino famiglia: uomo, donna, mamma papà persone
famiglia: uomo, uomo e bambino| famiglia: uomo, mamma papà persone
famiglia: uomo, uomo e bambina| bambino famiglia: uomo, mamma papà persone
famiglia: uomo, uomo, bambina e bambino| famiglia: uomo, mamma papà persone
famiglia: uomo, uomo, bambino e bambino| famiglia: uomo, mamma papà persone
famiglia: uomo, uomo, bambina e bambina| bambino famiglia: uomo, mamma papà persone
famiglia: donna, donna e bambino| famiglia: donna, mamma papà persone
famiglia: donna, donna e bambina| bambino famiglia: donna, mamma papà persone
famiglia: donna, donna, bambina e bambino| famiglia: donna, mamma papà persone
famiglia: donna, donna, bambino e bambino| famiglia: donna, mamma papà persone
famiglia: donna, donna, bambina e bambina| bambino famiglia: donna, mamma papà persone
famiglia: uomo e bambino| famiglia: mamma papà persone
famiglia: uomo, bambino e bambino| famiglia: uomo, mamma papà persone
famiglia: uomo e bambina| bambino famiglia: mamma papà persone
famiglia: uomo, bambina e bambino| famiglia: uomo, mamma papà persone
famiglia: uomo, bambina e bambina| bambino famiglia: uomo, mamma papà persone
famiglia: donna e bambino| famiglia: mamma papà persone
famiglia: donna, bambino e bambino| famiglia: donna, mamma papà persone
famiglia: donna e bambina| bambino famiglia: mamma papà persone
famiglia: donna, bambina e bambino| famiglia: donna, mamma papà persone
famiglia: donna, bambina e bambina| bambino famiglia: donna, mamma papà persone
persona che parla| parlare profilo
profilo di persona|
profilo di due persone| riunione squadra
persone che si abbracciano| abbraccio addio ciao grazie
impronta di piedi| corpo piede
muso di scimmia| animale faccina
scimmia| animale
gorilla| animale
orangotango| orango scimmia scimmione
muso di cane| animale faccina
cane| animale cucciolo
cane guida| accessibilità accompagnamento non vedenti
cane da assistenza| accessibilità d’assistenza servizio
barboncino| animale cane
lupo| animale faccina muso
volpe| animale faccina muso
procione| animale furbo curiosità furbizia
muso di gatto| animale faccina
gatto| animale
gatto nero| sfortuna
leone| faccina muso segno zodiacale
muso di tigre| animale faccina
tigre| animale
leopardo| animale
muso di cavallo| animale faccina
alce| animale corna mammifero
asino| animale mammifero mulo somaro testardo
cavallo| animale corsa corse
unicorno| faccina
zebra| strisce
cervo| animale
bisonte| mandria
muso di mucca| animale faccina
bue| animale segno zodiacale del toro
bufalo d’acqua| animale d’acqua
mucca| animale
muso di maiale| animale faccina
maiale| scrofa
cinghiale| animale
naso da maiale| animale faccina
montone| animale ariete segno zodiacale dell’ariete
pecora| animale
capra| animale capricorno segno zodiacale del
dromedario| animale cammello gobba
cammello| animale gobba
lama| alpaca lana
giraffa| puntini
elefante| animale
mammut| estinzione grande lanoso zanna
rinoceronte| animale
ippopotamo| ippo
muso di topo| animale faccina
topo| animale
ratto| animale
criceto| animale faccina muso
muso di coniglio| animale faccina
coniglio| animale coniglietto
scoiattolo| animale
castoro| diga
riccio| spinoso
pipistrello| animale vampiro
orso| animale faccina muso
orso polare| bianco
koala| animale
panda| animale faccina muso
bradipo| calma lentezza pigrizia
lontra| marina
puzzola| puzza
canguro| animale che salta Australia marsupiale
tasso| infastidire del miele
impronte di zampe| animale impronta zampa
tacchino| animale
gallina| animale
gallo| animale
pulcino che nasce| gallina uovo schiude
pulcino| animale cucciolo gallina
pulcino visto di fronte| animale cucciolo gallina
uccello| animale
pinguino| animale
colomba| pace Pasqua uccello ulivo
aquila| animale uccello
anatra| animale uccello
cigno| brutto anatroccolo uccello volatile
gufo| animale fortuna saggezza uccello
dodo| estinzione grande Mauritius
piuma| leggero piumaggio uccello volo
fenicottero| rosa tropicale
pavone| pavoneggiarsi uccello volatile
pappagallo| pirati uccello parlante
ala| angelo aviazione mitologia uccello volare
merlo| corvo nero uccello
oca| pollame starnazzare stupidità uccello
rana| animale faccina muso
coccodrillo| animale
tartaruga| animale
lucertola| animale rettile
serpente| animale
testa di drago| animale faccina
drago| animale
sauropode| brachiosauro brontosauro diplodoco
T-Rex| T-Rex Tirannosauro
balena che spruzza acqua| animale spruzzare
balena| animale
delfino| animale
foca| leone marino otaria
pesce| animale segno zodiacale dei Pesci
pesce tropicale| animale
pesce palla| animale
squalo| aggressività animale pesce
polpo| animale
conchiglia| animale spirale
corallo| barriera corallina oceano
medusa| bruciatura dolore invertebrato mare trasparente urticante
lumaca| animale
farfalla| animale insetto
insetto| animale bruco millepiedi
formica| animale
ape| animale
coleottero| cimice insetto
coccinella| animale
grillo| cavalletta
scarafaggio| blatta infestante insetto
ragno| animale insetto
ragnatela| ragno
scorpione| animale segno zodiacale
zanzara| febbre insetto malaria
mosca| decomposizione infestante larva malattia
verme| anellide lombrico parassita
microbo| ameba batteri virus
mazzo di fiori| fiore romanticismo
fiore di ciliegio|
fiore bianco| simbolo ben fatto
loto| buddhismo fiore India induismo purezza Vietnam
rosetta| fiore
rosa| fiore
fiore appassito|
ibisco| fiore
girasole| fiore
fiore| bocciolo
tulipano| fiore
giacinto| bocca leone fiore lavanda lupino
germoglio| piantina
pianta in vaso| casa coltivare curare inutile noioso
albero sempreverde|
albero deciduo| caduco
palma| albero
cactus| pianta
pianta di riso| spiga
pianta| foglia
trifoglio| foglia Irlanda
quadrifoglio| foglia fortuna quattro
foglia d’acero| caduta d’acero
foglia caduta| cadute foglie
foglia al vento| che soffia
nido vuoto| nidificazione
nido con uova| nidificazione
fungo| autunno bosco
uva| frutta grappolo d’uva
melone| frutta
anguria| frutta
mandarino| arancia frutta
limone| agrume frutta
banana| frutta
ananas| frutta
mango| frutta tropicale
mela rossa| frutta
mela verde| frutta
pera| frutta
pesca| frutta
ciliegie| ciliegia frutta
fragola| frutta
mirtilli| bacca blu mirtillo
kiwi| cibo frutta
pomodoro| verdura
oliva| cibo
cocco| noce palma piña colada
avocado| cibo frutta
melanzana| verdura
patata| cibo ortaggio tubero
carota| cibo ortaggio radice
pannocchia| granoturco mais
peperoncino| piccante
peperone| ortaggio
cetriolo| cetriolino sottaceto cibo ortaggio
verdure a foglia| bok choy cavolo nero kale lattuga
broccoli| cavolo nero
aglio| insaporire insaporitore spicchio d’aglio
cipolla| insaporire insaporitore soffritto
arachidi| arachide cibo frutta secca nocciolina noccioline
fagioli| cibo legume
castagna| autunno bosco
radice di zenzero| birra spezia
baccello di piselli| edamame legume pisello vegetale
pane in cassetta| pancarré
croissant| cibo colazione cornetto francese
baguette| cibo filone francese
focaccia| arepa lavash naan pita
pretzel|
bagel| panetteria spalmare formaggio sul
pancake| americano cibo colazione crêpe
waffle| gaufre
fetta di formaggio|
carne| con osso ristorante
coscia di pollo| ristorante
taglio di carne| bistecca costoletta d’agnello maiale
pancetta| bacon carne cibo
hamburger| burger
patatine| fritte ristorante
pizza| fetta ristorante
hot dog| street food
sandwich| pane
taco| cucina messicana Messico
burrito| cucina messicana Messico
tamale| involtino messicano
pita farcita| falafel gyro kebab ripieno
falafel| ceci polpette
uovo| cibo
cucinare| ristorante
padella con cibo| casseruola paella
pentola di cibo| ristorante stufato zuppa
fonduta| cioccolato formaggio fuso pentola svizzero
ciotola con cucchiaio| cereali colazione
insalata verde| cibo
popcorn| cinema mais
burro| latticini latticino
sale| condimento saliera
cibo in scatola| scatoletta
bento box| lunch monoporzione ristorante
galletta di riso|
onigiri| arancino riso giapponese polpetta ristorante
riso bollito| ristorante
riso al curry| ristorante
ciotola fumante| noodle piatto caldo ramen ristorante
spaghetti| pasta ristorante
patata dolce arrosto|
oden giapponese| pesce ristorante spiedino
sushi| ristorante
gambero fritto| ristorante
tortino di pesce a spirale| crocchetta ristorante rotolo
torta della luna| autunno festival moon cake yuebing
dango| dolcetto palline mochi ristorante spiedino
raviolo| empanada gyoza jiaozi pierogi ravioli
biscotto della fortuna| profezia
confezione da asporto| scatola d’asporto
granchio| cancro segno zodiacale
aragosta| chele crostacei zuppa
gamberetto| animale cibo crostaceo gambero
calamaro| animale cibo mollusco totano
ostrica| ostrea perla
cono gelato| crema ristorante
granita| estate ghiaccio siciliana Sicilia
coppa di gelato| crema ristorante
ciambella| donut ristorante
biscotto| cookie ristorante
torta di compleanno| festa auguri
fetta di torta| ristorante
cupcake| dolce pasticceria
torta| apple pie mele tortino
cioccolato| barretta ristorante
caramella| dolciume
lecca lecca| caramella ristorante
budino| pudding ristorante
barattolo di miele| ristorante vaso
biberon| bere latte
bicchiere di latte| bevanda
bevanda calda| caffè fumante caldo
teiera| bere
tazza da tè senza manico| bere
sakè| bar bere bottiglia bicchiere
bottiglia stappata| bar bere festeggiare
bicchiere di vino| bar bere ristorante
cocktail| bar bicchiere ristorante
cocktail tropicale| bar bere ristorante
boccale di birra| bar ristorante
boccali di birra| bar boccale che brindano
brindisi| auguri bere cin festeggiare capodanno
bicchiere tumbler| liquore whisky
liquido versato| bevanda bicchiere drink versare
bicchiere con cannuccia| bibita
bubble tea| bolla latte perla sfera
bevanda monodose| brick succo frutta cartone
mate| bevanda erba
cubetto di ghiaccio| cubetti cubi
bacchette|
piatto e posate| apparecchiare coltello forchetta pranzo cena mangiare
forchetta e coltello| ristorante
cucchiaio| posate
coltello da cucina|
barattolo| condimento conservare contenitore salsa sugo vuoto
anfora| acquario ornamento reperto segno zodiacale
Europa e Africa| terra
America| Americhe terra
Asia e Australia| terra
globo con meridiani|
mappa mondiale| cartina mondo
mappa del Giappone|
bussola| magnetica navigazione orientamento
montagna innevata| cima ghiacciaio inverno
montagna| cima
vulcano| eruzione
Monte Fuji| montagna
campeggio| tenda vacanza
spiaggia con ombrellone| estate mare vacanza vacanze ferie
deserto| arido caldo sole cocente
isola deserta| naufrago solitudine
parco nazionale| escursione natura
stadio| competizione partita sfida
edificio classico| Grecia tempio
edificio in costruzione| costruire edifici edilizia
mattoni| malta mattone muro
roccia| masso pesante pietra solido
legna| ciocco legname tronco
capanna| capanno iurta
case| edifici
casa in rovina| disabitata fatiscente rudere
casa| abitazione edificio
casa con giardino| edificio
edificio| uffici ufficio
ufficio postale giapponese| edificio posta
ufficio postale| edificio europeo posta
ospedale| edificio malattia medici
banca| denaro edificio
hotel| edificio
love hotel| amore edificio motel
minimarket| edificio negozio
scuola| alunni classi edificio imparare
grande magazzino| centro commerciale
fabbrica| azienda edificio industria produzione
castello giapponese| casa edificio
castello| edificio
chiesa per matrimonio| cappella romanticismo
Torre di Tokyo| Tower
Statua della Libertà|
chiesa| edificio
moschea| islamismo religione
tempio indù| induismo induista
sinagoga| ebraismo religione tempio ebraico
santuario shintoista| jinja religione
Kaaba| Arabia Saudita islamismo Mecca religione
fontana| acqua che scorre
tenda| campeggio
nebbioso| clima meteo nebbia
notte stellata| stelle
paesaggio urbano| città edifici grattacieli
alba sulle montagne| sole che sorge
alba| sole che sorge mattina buongiorno
città al tramonto| edifici paesaggio
tramonto| sole che tramonta sulla città
ponte di notte|
sorgenti termali| acqua sorgente termale terme
cavallo da giostra| intrattenimento
scivolo| area divertimento giochi giocare parco
ruota panoramica| intrattenimento parco divertimenti
montagne russe| intrattenimento parco divertimenti
barbiere| insegna
circo| intrattenimento tenda
locomotiva| vapore treno veicolo
vagone| elettrico ferrovia tram treno
treno alta velocità| veicolo
treno alta velocità punta arrotondata| veicolo
treno| ferrovia veicolo
metropolitana| metro veicolo
metrotranvia| veicolo
stazione| treno
tram| veicolo
monorotaia| veicolo
ferrovia di montagna| veicolo
vagone del tram| veicolo
bus| autobus veicolo
bus in arrivo| veicolo
filobus| bus veicolo
pulmino| bus veicolo
ambulanza| veicolo
camion dei pompieri| autopompa veicolo
macchina della polizia| auto veicolo
macchina della polizia in arrivo| auto veicolo
taxi| veicolo
taxi in arrivo| veicolo
auto| automobile macchina veicolo
auto in arrivo| automobile veicolo
SUV| auto veicolo
pickup| camioncino pick-up
camion| veicolo
autoarticolato| camion rimorchio veicolo
trattore| veicolo
auto da corsa| gran premio
motocicletta| moto
scooter| motorino
sedia a rotelle manuale| accessibilità carrozzina
sedia a rotelle motorizzata| accessibilità carrozzina
risciò a motore| tuk
bicicletta| veicolo
monopattino|
skateboard| tavola
pattini a rotelle|
fermata dell’autobus| dell’autobus
autostrada| pedaggio strada veloce
binari| treno
barile di petrolio| bidone fusto
stazione di servizio| benzina carburante pompa
ruota| cerchio girare gomma pneumatico
lampeggiante| sirena della polizia urgente
semaforo orizzontale|
semaforo verticale|
segnale di stop| ottagonale
area cantiere| simbolo
ancora| simbolo
salvagente| ciambella galleggiante gonfiabile salvare sicurezza soccorso
barca a vela| località balneare yacht
canoa| imbarcazione
motoscafo| barca veicolo
nave da crociera| vacanza
traghetto| barca traversata
barca a motore|
nave| imbarcazione veicolo
aeroplano| velivolo viaggio aereo
aereo turistico| velivolo
decollo| aereo check-in partenza partenze
atterraggio| aereo arrivi arrivo pista d’atterraggio
paracadute| ascensionale paracadutismo parasailing skydiving
sedile| sedia
elicottero| veicolo velivolo
ferrovia sospesa| veicolo
funivia| cabina montagna veicolo
funivia aerea| veicolo
satellite| spazio
razzo| veicolo viaggio
disco volante| UFO
campanello da hotel| reception
valigia| bagagli partenza viaggiare
clessidra| sabbia
clessidra che scorre| sabbia
orologio| polso tempo
sveglia| suono svegliarsi ora scadenza
cronometro| cronometrare gara prendere tempo
timer| orologio
orologio da mensola| ora
ore dodici| 12:00 mezzanotte mezzogiorno orologio
ore dodici e mezza| 12:30 mezzanotte mezzogiorno
ore una| 1:00 13:00 orologio
ore una e mezza| 1:30 13:30 orologio
ore due| 14:00 2:00 orologio
ore due e mezza| 14:30 2:30 orologio
ore tre| 15:00 3:00 orologio
ore tre e mezza| 15:00 3:30 orologio
ore quattro| 16:00 4:00 orologio
ore quattro e mezza| 16:30 4:30 orologio
ore cinque| 17:00 5:00 orologio
ore cinque e mezza| 17:30 5:30 orologio
ore sei| 18:00 6:00 orologio
ore sei e mezza| 18:30 6:30 orologio
ore sette| 19:00 7:00 orologio
ore sette e mezza| 19:30 7:30 orologio
ore otto| 20:00 8:00 orologio
ore otto e mezza| 20:30 8:30 orologio
ore nove| 21:00 9:00 orologio
ore nove e mezza| 21:30 9:30 orologio
ore dieci| 10:00 22:00 orologio
ore dieci e mezza| 10:30 22:30 orologio
ore undici| 11:00 23:00 orologio
ore undici e mezza| 11:30 23:30 orologio
luna nuova| novilunio
luna crescente|
primo quarto di luna|
luna gibbosa crescente|
luna piena| plenilunio
luna gibbosa calante|
ultimo quarto di luna|
luna calante|
spicchio di luna| crescente buonanotte
faccina luna nuova| con
faccina primo quarto di luna| con
faccina ultimo quarto di luna| con
termometro| clima meteo temperatura
sole| calore luce raggi splendente buongiorno
faccina luna piena| con
faccina sole|
pianeta con satellite| Saturno
stella| astro
stella che brilla| brillante scintillante
stella cadente|
Via Lattea|
nuvola| meteo
sole coperto| nuvola con nuvole
temporale| fulmini meteo nuvole pioggia
parzialmente nuvoloso| meteo nuvole sole variabile
molto nuvoloso| coperto meteo
sole coperto e pioggia| meteo
pioggia| meteo nuvole
neve| freddo meteo nevica
fulmini| meteo nuvole
tornado| tromba d’aria
nebbia| foschia meteo visibilità ridotta
vento| aria Eolo
ciclone| tifone tornado
arcobaleno| pioggia sette colori
ombrello chiuso| pioggia
ombrello| meteo pioggia
ombrello con gocce di pioggia| d’acqua meteo bagnato
ombrellone| meteo sole spiaggia vacanza
alta tensione| pericolo simbolo
fiocco di neve| freddo ghiaccio inverno
pupazzo di neve| freddo inverno innevato
pupazzo di neve senza neve|
cometa| spazio stella
fuoco| fiamma
goccia| acqua fumetto sudore freddo
onda| d’acqua del mare
zucca di Halloween| festa
albero di Natale| festa
fuochi d’artificio| festa d’artificio fuoco capodanno
stellina scintillante| festa fuoco d’artificio stelline scintillanti
petardo| dinamite esplosivo fuochi artificiali
stelline| scintille stelle
palloncino| festa
spara coriandoli| festa party congratulazioni auguri complimenti
coriandoli| festa palla
albero di Tanabata| decorazioni carta festa delle stelle
bambù decorato| decorazione kadomatsu giapponese
bambole giapponesi| festa delle
aquilone a forma di carpa| festa
campana al vento| festa
contemplazione della luna| festa
busta hongbao| buono auspicio rossa lai see regalo soldi
fiocco| festa
regalo| dono festa pacchetto
nastro| festa festeggiamenti fiocco nodo
biglietto d’ingresso| d’ingresso cinema spettacolo
biglietto| ingresso
medaglia militare| valore riconoscimento vittoria
coppa| premio trofeo vittoria vincere
medaglia sportiva| gara podio
medaglia d’oro| d’oro primo posto
medaglia d’argento| d’argento secondo posto
medaglia di bronzo| terzo posto
pallone da calcio|
palla da baseball| guantone
palla da softball| guantone
palla da pallacanestro| canestro basket pallone sport
palla da pallavolo| rete sport
football americano| palla sport
pallone da rugby| sport
tennis| palla racchetta sport
frisbee| ultimate
bowling| gioco palla
cricket| mazza palla sport
hockey su prato| campo mazza palla partita
hockey su ghiaccio| sul mazza puck
lacrosse| goal palla racchetta
ping pong| pallina racchetta rete tennis tavolo
badminton| racchetta sport volano
guantone da pugilato| sport
kimono per arti marziali| judo karate
porta da calcio| gol rete sport
bandiera in buca| golf
pattinaggio su ghiaccio| artistico pattini sport
canna da pesca| intrattenimento lenza pesce
maschera da sub| diving fare immersioni snorkeling
maglia da corsa| con fascia
sci| scarpone sport
slitta| slittino
stone da curling|
bersaglio| colpire gioco target obiettivo
yo-yo| giocattolo rocchetto yo-yo
aquilone| planare volare
pistola ad acqua| arma revolver
palla da biliardo| gioco otto
sfera di cristallo| chiaroveggenza futuro
bacchetta magica| maga magia mago strega stregone
gamepad| console videogioco gioco
joystick| giocare leva del videogioco
slot machine| gioco
dado| dadi gioco dei
pezzo di puzzle| tessera del
orsetto| giocattolo peluche
pentolaccia| divertimento festa
palla da discoteca| ballare brillare dance festa glitter
matrioska| bambola russia
picche| carte seme
cuori| carte seme
quadri| carte seme
fiori| carte seme
pedina degli scacchi| sacrificabile scacco matto
jolly| carta gioco
tessera Mahjong| drago rosso
carta da gioco Hanafuda| dei fiori
maschere| arte arti performative intrattenimento performance
quadro incorniciato| cornice museo opera d’arte
tavolozza| arte colori pittura dei
filo| ago rocchetto
ago da cucito| punti ricamo sartoria suture
gomitolo| fare maglia palla uncinetto
nodo| annodato corda legare spago
occhiali da vista| abbigliamento
occhiali da sole| scuri
maschera| nuoto occhiali protezione occhialini saldatura
camice| dottore esperimento scienziato
gilet di sicurezza| antinfortunistica emergenza
cravatta| abbigliamento
t-shirt| abbigliamento maglietta t-shirt
jeans| abbigliamento
sciarpa| collo
guanti| mano
cappotto| giacca
calzini| calze
vestito| abbigliamento abito
kimono| abbigliamento vestito
sari| abbigliamento abito tradizionale indiano vestito
costume da bagno intero|
slip| costume bagno maschile uomo intimo mutande
pantaloncini| boxer costume bagno maschile uomo intimo mutande
bikini| abbigliamento costume due pezzi
maglietta da donna| abbigliamento vestiti
ventaglio| aria caldo rinfrescare sventolare timidezza
borsellino| abbigliamento moneta porta monete
borsa| abbigliamento borsetta
pochette| abbigliamento borsa
borse della spesa| sacchetti regalo
zaino| cartella scuola per
infradito| ciabatte sandali spiaggia
scarpa da uomo| abbigliamento
scarpa sportiva| abbigliamento sneaker
stivale da trekking| campeggio viaggio zaino spalla
ballerina| scarpa senza lacci scarpe
scarpa con il tacco| abbigliamento
sandalo da donna| abbigliamento
scarpette da ballerina| balletto danza classica ballo
stivale da donna| abbigliamento
pettine afro| capelli
corona| abbigliamento regina
cappello da donna| abbigliamento
cilindro| cappello intrattenimento
cappello da laureato| festa laurea
cappello con visiera| baseball
elmetto militare| esercito soldato
elmetto con croce bianca|
rosario| preghiera
rossetto| cosmetici makeup trucco
anello| diamanti diamante
gemma| diamante pietra preziosa romanticismo
altoparlante disattivato| barrato silenzio suono
altoparlante a volume basso|
altoparlante a volume intermedio| medio
altoparlante a volume alto|
altoparlante| altoparlanti megafoni megafono
megafono| altoparlante altoparlanti megafoni
corno postale| cornetta postiglione cornetto
campana| campanella
campana sbarrata| silenzio
pentagramma| musica partitura
nota musicale| musica
note musicali| musica nota
microfono radiofonico| microfoni studio
cursore del volume| abbassare alzare levetta regolazione
manopole di controllo| del volume regolazione
microfono| Karaoke cantare
cuffie| intrattenimento
radio| ascoltare musica stazioni
sassofono| musica sax strumento musicale
fisarmonica| concertina organetto
chitarra| musica strumento musicale
piano| musica pianoforte strumento musicale tastiera
tromba| musica strumento musicale
violino| musica strumento musicale
banjo| musica strumento corde
tamburo| bacchette musica
tamburo lungo| conga percussioni ritmo
maracas| agitare musica percussioni scuotere strumento
flauto| fiato legno musica piffero strumento
telefono cellulare|
telefono cellulare con freccia| telefonare
telefono fisso| casa
cornetta| comunicazione del telefono chiamata
cercapersone| comunicazione
fax| comunicazione
batteria| autonomia carica scarica ricaricare
batteria scarica| elettronica energia bassa
spina elettrica| elettricità presa
computer portatile|
computer fisso| desktop tutto uno
stampante| stampare stampe
tastiera| computer tasti senza fili
mouse| cursore senza fili
trackball| mouse sfera con puntamento
minidisc| disc mini
floppy disc|
disco ottico| blu-ray DVD
DVD| blu-ray computer disk
abaco| fare calcoli
cinepresa| cinema film intrattenimento telecamera
pellicola cinematografica| cinema film fotogrammi
proiettore cinematografico| fotocamera fotografare macchina fotografica ricordi scattare foto
ciak| cinema film intrattenimento
televisore| televisione
fotocamera| fotografare macchina fotografica ricordi scattare foto
fotocamera con flash| fotografare macchina fotografica ricordi scattare foto
videocamera| telecamera video
videocassetta| cassetta VHS video
lente di ingrandimento rivolta a sinistra| cerca verso cercare
lente di ingrandimento rivolta a destra| cerca verso
candela| lume accesa cera illuminare luce
lampadina| elettrica fumetto idea luce
torcia| pila
lanterna rossa| izakaya giapponese
diya| deepak deepam divaa lampada olio tradizionale
quaderno con copertina decorata| taccuino decorazione decorato
libro chiuso|
libro aperto|
libro verde|
libro blu|
libro arancione|
libri| pila
quaderno| appunti prendere nota taccuino
quaderno ad anelli| blocco block notes libro mastro taccuino
pagina con piega| documento arricciata
pergamena| decreto laurea rotolo
pagina| documento
quotidiano| giornale
quotidiano arrotolato| giornale giornali arrotolati quotidiani
etichette segnalibro| linguette
segnalibro| lettura libro
etichetta| identificativo talloncino
sacco di soldi| denaro
moneta| argento denaro metallo oro tesoro
banconota Yen| denaro
banconota Dollaro| denaro
banconota Euro| denaro
banconota Sterlina| denaro
soldi con le ali| banconota che volano
carta di credito|
scontrino| contabilità ricevuta pagamento
grafico ascendente| mercato salita
busta| email lettera posta ricevere
e-mail| comunicazione e-mail email lettera posta elettronica
posta in arrivo| busta comunicazione email lettera
posta in uscita| lettera inviata
posta inviata| comunicazione uscita vaschetta
posta ricevuta| comunicazione vaschetta
pacco| collo scatola
cassetta postale chiusa bandierina alzata| posta
cassetta postale chiusa bandierina abbassata| giù posta
cassetta postale aperta bandierina alzata| posta
cassetta postale aperta bandierina abbassata| casetta giù con posta
cassetta delle lettere| buca posta ricevere spedire
urna elettorale con scheda| elezioni votare voto
matita| con gomma scrivere
pennino| calamaio inchiostro
penna stilografica| cartuccia inchiostro pennino
penna a sfera| scrivere
pennello| artista dipingere pittore pittrice
pastello a cera| colorare con pastelli colori disegnare
memo| block notes matita nota
valigetta 24 ore| documenti ufficio lavoro
cartella file|
cartella aperta| file
divisori per schedario| archivio documenti ordinare
calendario| data giorno ricorrenza riunione appuntamento agenda
calendario a strappo|
blocco per appunti con spirale| appuntare blocchetto degli scrivere
calendario a spirale| giorni
schedario| rolodex girevole
grafico con andamento positivo| ascendente
grafico con andamento negativo| discendente
grafico a barre|
portablocco| appunti lista elenco
puntina| disegno
puntina arrotondata| disegno
graffetta| fermaglio
graffette attaccate| allegare cancelleria fermagli
righello| geometria misurare scuola strumento
squadra| angoli geometria misurare scuola
forbici| strumento tagliare
schedario da tavolo| archiviare archivio contenitore documenti
schedario da ufficio| archiviare armadietto documenti file
cestino| buttare cartacce rifiuti
lucchetto chiuso|
lucchetto aperto|
lucchetto con penna stilo| privacy stilografica
lucchetto chiuso con chiave| sicuro
chiave| password
chiave antica| chiudere serratura
martello| attrezzo utensile
ascia| accetta boscaiolo taglialegna
piccone| attrezzo miniera picconare scavare
piccone e martello| attrezzi lavori manuali manodopera utensili
martello e chiave inglese| attrezzi simbolo impostazioni utensili
pugnale| affilato arma pugnalare
spade incrociate| armi combattimento duello
bomba| emozione fumetto
boomerang| australia rimbalzo ripercussione
arco e freccia| arciere tiratore d’arco tiro con l’arco
scudo| medioevo protezione simbolo torneo
sega da falegname| legname utensile
chiave inglese| attrezzo utensile
cacciavite| avvitare utensile vite
vite e bullone| bullonare fissare
ingranaggio| componente meccanismo ruota dentata
morsetto| fissare morsa serrare stringere utensile
bilancia a doppio piatto| pesare piatti della
bastone per non vedenti| accessibilità bianco ipovedenti
collegamento| due anelli link simbolo
catene| imprigionare incatenare
gancio| curva fermaglio intrappolare punto vendita uncino
cassetta degli attrezzi| meccanico strumenti
calamita| attrazione ferro cavallo magnete magnetica
scala| arrampicarsi piolo scalino
alambicco| chimica esperimento strumento
provetta| chimica chimico esperimenti laboratorio
piastra di Petri| batteri biologia biologo cultura
dna| biologo evoluzione genetica geni vita
microscopio| analisi esperimento scienza strumento
telescopio| astronomia osservazione delle stelle telescopi
antenna satellitare| parabolica antenne paraboliche satellitari satellite
siringa| ago dottore iniezione medicina
goccia di sangue| ciclo mestruale donare donazione medicina medicinale mestruazioni
pillola| dottore medicina
cerotto| adesivo
stampella| ausilio bastone disabile ferito infortunio supporto
stetoscopio| cardiologo dottore fonendoscopio medico
radiografia| dottore lastra medico ossa raggi scheletro
porta|
ascensore| accessibilità montacarichi
specchio| riflesso
finestra| apertura aria fresca telaio trasparente vista
letto| dormire hotel
divano e lampada| relax salotto
sedia| mettersi seduti sedersi
toilette| water
sturalavandini| aspirazione idraulico scarico ventosa
doccia| fare lavarsi
vasca| bagno
trappola per topi| esca
rasoio| farsi barba lama barbiere radersi
flacone| crema idratante solare lozione shampoo
spilla da balia| pannolone punk rock
scopa| pulire scopare spazzare strega
cesto| bucato orto picnic
rotolo di carta igienica|
secchio| secchia
sapone| bagno saponetta schiuma
bolle| bollicine pulito rutto sapone schiuma sott’acqua subacqueo
spazzolino da denti| bagno dentale igiene pulito
spugna| assorbenza pulizia porosa
estintore| fiamme fuoco spegnere incendio
carrello| della spesa centro commerciale fare supermercato acquisti
sigaretta| area fumatori fumo
bara| funerale morte sepoltura
lapide| cimitero pietra tombale tomba
urna funeraria| ceneri funerale morte sepoltura cineraria
occhio di Allah| amuleto malocchio nazar
mano di Fatima| amuleto hamsa khamsa Maria Miriam protezione
Moai| Moyai statua dell’Isola Pasqua
cartello| corteo manifestazione picchetto protesta striscione
carta d’identità| badge d’identità credenziali documento patente sicurezza tessera
simbolo dello sportello bancomat| ATM
simbolo per la raccolta dei rifiuti|
acqua potabile| simbolo
simbolo della disabilità| accesso sedia rotelle
simbolo del bagno degli uomini|
simbolo del bagno delle donne|
simbolo dei servizi igienici| bagni
simbolo con immagine di bambino| cartello neonato fasciatoio
simbolo del WC| bagno gabinetto
simbolo del controllo passaporti| dogana
simbolo della dogana| confine Stato controllo doganale frontiera
simbolo del ritiro bagagli|
simbolo del deposito bagagli| servizio
simbolo di avviso| attenzione pericolo
attraversamento bambini| pedonale pedoni
segnale di divieto di accesso| simbolo
segnale di divieto| simbolo
segnale di divieto di transito delle biciclette| bicicletta
segnale di vietato fumare| simbolo
simbolo del divieto di gettare rifiuti| vietato
simbolo di acqua non potabile|
simbolo del divieto di transito pedoni| pedone
simbolo che vieta l’uso dei cellulari| cellulare vietato vietati niente l’uso l’utilizzo telefoni
simbolo di divieto ai minorenni| minori vietato anni
simbolo della radioattività| radioattivo rifiuti tossici scorie
simbolo del rischio biologico| biorischio pericolo sostanze pericolose
freccia rivolta verso l’alto| direzione l’alto nord punto cardinale
freccia rivolta verso destra che punta in alto| direzione nord-est punto intercardinale
freccia rivolta verso destra| direzione est punto cardinale
freccia in basso a destra| direzione punto intercardinale sud-est
freccia rivolta verso il basso| direzione punto cardinale sud
freccia in basso a sinistra| direzione punto intercardinale sud-ovest
freccia rivolta a sinistra| direzione ovest punto cardinale
freccia in alto a sinistra| direzione nord-ovest punto intercardinale
freccia su-giù| altezza doppia direzione su-giù
freccia sinistra-destra| doppia direzione sinistra-destra larghezza
freccia curva a sinistra| verso
freccia curva a destra| verso
freccia curva in alto| verso l’alto
freccia curva in basso| verso
frecce verticali che ruotano in senso orario| cerchio ricarica simbolo
frecce che ruotano in senso antiorario| cerchio aperto pulsante con
freccia BACK| verso sinistra indietro con
freccia END| con verso sinistra fine
freccia ON| con punto esclamativo
freccia SOON| presto simbolo con verso destra
freccia TOP| alto verso l’alto simbolo con
luogo di culto| preghiera sacro pregare
simbolo dell’atomo| ateismo dell’atomo
Om| induismo mantra religione induista
stella di David| Ebraismo ebreo simbolo ebraico
ruota del Dharma| Buddhismo Dharmacakra religione buddhista otto raggi
Yin e Yang| Confucianesimo simbolo Taoismo
croce latina| Cristianesimo religione
croce ortodossa| Cristianesimo ortodossi religione
mezzaluna e stella| Islamismo religione
simbolo della pace| amore Peace and Love
Menorah| candelabro Ebraismo sette bracci
stella a sei punte| chiromanzia futuro
khanda| religione Sikh
Segno zodiacale dell’Ariete| dell’Ariete zodiaco
Segno zodiacale del Toro| zodiaco
Segno zodiacale dei Gemelli| zodiaco
Segno zodiacale del Cancro| zodiaco
Segno zodiacale del Leone| zodiaco
Segno zodiacale della Vergine| zodiaco
Segno zodiacale della Bilancia| zodiaco
Segno zodiacale dello Scorpione| zodiaco
Segno zodiacale del Saggitario| Sagittario zodiaco
Segno zodiacale del Capricorno| zodiaco
Segno zodiacale dell’Acquario| dell’Acquario zodiaco
Segno zodiacale dei Pesci| zodiaco
Segno zodiacale dell’Ofiuco| dell’Ofiuco zodiaco
pulsante di riproduzione casuale| frecce incrociate verso destra
pulsante di ripetizione della riproduzione| frecce cerchio senso orario
pulsante di ripetizione della riproduzione di una traccia| frecce cerchio numero senso orario
pulsante di riproduzione| freccia play triangolo
pulsante di avanzamento rapido| destra doppia freccia
traccia successiva| freccia prossima pulsante
pulsante riproduci/pausa| destra freccia play riproduci/pausa triangolo
pulsante di riavvolgimento| sinistra triangolo
pulsante di riavvolgimento rapido| doppia freccia sinistra
pulsante traccia precedente| freccia
pulsante a triangolo rivolto verso l’alto| l’alto
pulsante doppia freccia in alto|
pulsante a triangolo rivolto verso il basso|
doppia freccia in basso|
pulsante pausa| mettere
pulsante stop| quadrato
pulsante di registrazione| cerchio
pulsante di espulsione|
simbolo del cinema| film intrattenimento
luminosità bassa| simbolo tenue
luminosità elevata| alta luminoso simbolo
segnale cellulare| antenna con tacche intensità telefono
wireless| computer internet rete
modalità vibrazione| cellulare telefono
cellulare spento| telefono
simbolo genere femminile| donna femmina
simbolo genere maschile| maschio uomo
simbolo transgender|
moltiplicazione| cancellare segno per
addizione| più segno
sottrazione| meno segno
divisione| diviso segno
segno di uguaglianza| matematica uguale
simbolo dell’infinito| eternità illimitato per sempre dell’infinito universale
doppio punto esclamativo| esclamazione punteggiatura
punto esclamativo e interrogativo| punteggiatura
punto interrogativo rosso| domanda pieno
punto interrogativo bianco| domanda vuoto
punto esclamativo bianco| esclamazione vuoto
punto esclamativo rosso| esclamazione punteggiatura pieno importante
trattino ondulato|
cambio valuta| denaro
Dollaro| denaro simbolo del
simbolo della medicina| bastone esculapio
simbolo del riciclaggio| raccolta differenziata riciclare riciclo
giglio araldico| fiore simbolo stemma
tridente| ancora simbolo
tesserino per nome|
ideogramma giapponese di “Principiante”| etichetta gialla verde “Principiante” simbolo Giappone
cerchio rosso vuoto| gioco pallino tris
pulsante segno di spunta| baffo fatto finito
riquadro con spunta| grigio
segno di spunta| baffo
croce| sbagliato errore
croce con quadrato|
occhiello| cerchio
doppio occhiello|
simbolo di alternanza delle parti| canzone divisione spartito musicali segno suddivisione
asterisco| otto punte
stella stilizzata| asterisco
scintilla stilizzata|
copyright|
marchio registrato| cerchiato
marchio| commerciale fabbrica registrato trademark
tasto: #| tasto:
tasto: *| tasto:
tasto: 0| tasto:
tasto: 1| tasto:
tasto: 2| tasto:
tasto: 3| tasto:
tasto: 4| tasto:
tasto: 5| tasto:
tasto: 6| tasto:
tasto: 7| tasto:
tasto: 8| tasto:
tasto: 9| tasto:
tasto: 10| tasto:
pulsante con lettere latine maiuscole| caratteri latini inserire
pulsante con lettere latine minuscole| caratteri latini inserire
pulsante con simboli| inserire tastierino
pulsante con lettere latine| ABC alfabeto caratteri alfabetici inglese inserire
gruppo sanguigno A|
gruppo sanguigno AB|
gruppo sanguigno B|
pulsante CL| simbolo
pulsante COOL| simbolo
pulsante FREE| gratis simbolo
punto informazioni|
pulsante ID| identità simbolo
pulsante M cerchiata| azzurra metro simbolo
pulsante NEW| simbolo
pulsante NG| simbolo
gruppo sanguigno 0|
pulsante OK| simbolo
pulsante P| area parcheggio
pulsante SOS| Segnale simbolo soccorsi soccorso
pulsante UP!| UP! simbolo
pulsante VS| simbolo contro versus
ideogramma giapponese per “Qui”| “Qui” katakana parola tabelloni
ideogramma giapponese di “Costo del servizio”| “Costo servizio” katakana parola
ideogramma giapponese di “Importo mensile”| “Importo mensile” luna
ideogramma giapponese di “A pagamento”| esistere pagamento”
ideogramma giapponese di “Riservato”| “Riservato”
ideogramma giapponese di “Occasione”| “Occasione” vantaggio
ideogramma giapponese di “Sconto”| “Sconto” prezzo scontato
ideogramma giapponese di “Gratis”| “Gratis”
ideogramma giapponese di “Proibito”| “Proibito”
ideogramma giapponese di “Accettabile”| “Accettabile”
ideogramma giapponese di “Candidatura”| candidarsi “Candidatura”
ideogramma giapponese di “Voto di sufficienza”| “Voto sufficienza”
ideogramma giapponese di “Posto libero”| disponibilità “Posto libero”
ideogramma giapponese di “Congratulazioni”| “Congratulazioni”
ideogramma giapponese di “Segreto”| “Segreto”
ideogramma giapponese di “Aperto al pubblico”| per affari “Aperto pubblico”
ideogramma giapponese di “Nessun posto libero”| “Nessun libero” pieno
cerchio rosso| geometria
cerchio arancione| arancio
cerchio giallo| colore
cerchio verde| colore
cerchio blu| geometria
cerchio viola| colore
cerchio marrone| colore
cerchio nero| geometria
cerchio bianco| geometria
quadrato rosso| colore
quadrato arancione| colore
quadrato giallo| colore
quadrato verde| colore
quadrato blu| colore
quadrato viola| colore
quadrato marrone| colore
quadrato nero grande| geometria
quadrato bianco grande| geometria
quadrato nero medio| geometria
quadrato bianco medio| geometria
quadrato nero medio-piccolo| geometria medio-piccolo
quadrato bianco medio-piccolo| geometria medio-piccolo
quadrato nero piccolo| geometria
quadrato bianco piccolo| geometria
rombo arancione grande|
rombo blu grande|
rombo arancione piccolo|
rombo blu piccolo|
triangolo rosso con punta verso l’alto| l’alto
triangolo rosso con punta verso il basso|
petalo di fiore| carino diamante emozione forma
pulsante rotondo| opzione
tasto quadrato nero con bordo bianco| contorno pulsante
tasto quadrato bianco con bordo nero| pulsante pieno
bandiera a scacchi| podio
bandierina rossa| triangolare
bandiere del Giappone incrociate| festeggiamenti giapponesi
bandiera nera| che sventola
bandiera bianca| arrendersi che sventola sventolare
bandiera arcobaleno| Pride
bandiera transgender| azzurro bianco rosa
bandiera dei pirati| corsari corsaro pirata
bandiera: Isola Ascensione| bandiera:
bandiera: Andorra| bandiera:
bandiera: Emirati Arabi Uniti| bandiera:
bandiera: Afghanistan| bandiera:
bandiera: Antigua e Barbuda| bandiera:
bandiera: Anguilla| bandiera:
bandiera: Albania| bandiera:
bandiera: Armenia| bandiera:
bandiera: Angola| bandiera:
bandiera: Antartide| bandiera:
bandiera: Argentina| bandiera:
bandiera: Samoa americane| bandiera:
bandiera: Austria| bandiera:
bandiera: Australia| bandiera:
bandiera: Aruba| bandiera:
bandiera: Isole Åland| bandiera:
bandiera: Azerbaigian| bandiera:
bandiera: Bosnia ed Erzegovina| bandiera:
bandiera: Barbados| bandiera:
bandiera: Bangladesh| bandiera:
bandiera: Belgio| bandiera:
bandiera: Burkina Faso| bandiera:
bandiera: Bulgaria| bandiera:
bandiera: Bahrein| bandiera:
bandiera: Burundi| bandiera:
bandiera: Benin| bandiera:
bandiera: Saint-Barthélemy| bandiera: Saint-Barthélemy
bandiera: Bermuda| bandiera:
bandiera: Brunei| bandiera:
bandiera: Bolivia| bandiera:
bandiera: Caraibi olandesi| bandiera:
bandiera: Brasile| bandiera:
bandiera: Bahamas| bandiera:
bandiera: Bhutan| bandiera:
bandiera: Isola Bouvet| bandiera:
bandiera: Botswana| bandiera:
bandiera: Bielorussia| bandiera:
bandiera: Belize| bandiera:
bandiera: Canada| bandiera:
bandiera: Isole Cocos (Keeling)| bandiera: (Keeling)
bandiera: Congo - Kinshasa| bandiera:
bandiera: Repubblica Centrafricana| bandiera:
bandiera: Congo-Brazzaville| bandiera: Congo-Brazzaville
bandiera: Svizzera| bandiera:
bandiera: Costa d’Avorio| bandiera: d’Avorio
bandiera: Isole Cook| bandiera:
bandiera: Cile| bandiera:
bandiera: Camerun| bandiera:
bandiera: Cina| bandiera:
bandiera: Colombia| bandiera:
bandiera: Isola di Clipperton| bandiera:
bandiera: Costa Rica| bandiera:
bandiera: Cuba| bandiera:
bandiera: Capo Verde| bandiera:
bandiera: Curaçao| bandiera:
bandiera: Isola Christmas| bandiera:
bandiera: Cipro| bandiera:
bandiera: Cechia| bandiera:
bandiera: Germania| bandiera:
bandiera: Diego Garcia| bandiera:
bandiera: Gibuti| bandiera:
bandiera: Danimarca| bandiera:
bandiera: Dominica| bandiera:
bandiera: Repubblica Dominicana| bandiera:
bandiera: Algeria| bandiera:
bandiera: Ceuta e Melilla| bandiera:
bandiera: Ecuador| bandiera:
bandiera: Estonia| bandiera:
bandiera: Egitto| bandiera:
bandiera: Sahara occidentale| bandiera:
bandiera: Eritrea| bandiera:
bandiera: Spagna| bandiera:
bandiera: Etiopia| bandiera:
bandiera: Unione europea| bandiera:
bandiera: Finlandia| bandiera:
bandiera: Figi| bandiera:
bandiera: Isole Falkland| bandiera:
bandiera: Micronesia| bandiera:
bandiera: Isole Fær Øer| bandiera:
bandiera: Francia| bandiera:
bandiera: Gabon| bandiera:
bandiera: Regno Unito| bandiera:
bandiera: Grenada| bandiera:
bandiera: Georgia| bandiera:
bandiera: Guyana Francese| bandiera:
bandiera: Guernsey| bandiera:
bandiera: Ghana| bandiera:
bandiera: Gibilterra| bandiera:
bandiera: Groenlandia| bandiera:
bandiera: Gambia| bandiera:
bandiera: Guinea| bandiera:
bandiera: Guadalupa| bandiera:
bandiera: Guinea Equatoriale| bandiera:
bandiera: Grecia| bandiera:
bandiera: Georgia del Sud e Sandwich Australi| bandiera:
bandiera: Guatemala| bandiera:
bandiera: Guam| bandiera:
bandiera: Guinea-Bissau| bandiera: Guinea-Bissau
bandiera: Guyana| bandiera:
bandiera: RAS di Hong Kong| bandiera:
bandiera: Isole Heard e McDonald| bandiera:
bandiera: Honduras| bandiera:
bandiera: Croazia| bandiera:
bandiera: Haiti| bandiera:
bandiera: Ungheria| bandiera:
bandiera: Isole Canarie| bandiera:
bandiera: Indonesia| bandiera:
bandiera: Irlanda| bandiera:
bandiera: Israele| bandiera:
bandiera: Isola di Man| bandiera:
bandiera: India| bandiera:
bandiera: Territorio britannico dell’Oceano Indiano| bandiera: dell’Oceano
bandiera: Iraq| bandiera:
bandiera: Iran| bandiera:
bandiera: Islanda| bandiera:
bandiera: Italia| bandiera:
bandiera: Jersey| bandiera:
bandiera: Giamaica| bandiera:
bandiera: Giordania| bandiera:
bandiera: Giappone| bandiera:
bandiera: Kenya| bandiera:
bandiera: Kirghizistan| bandiera:
bandiera: Cambogia| bandiera:
bandiera: Kiribati| bandiera:
bandiera: Comore| bandiera:
bandiera: Saint Kitts e Nevis| bandiera:
bandiera: Corea del Nord| bandiera:
bandiera: Corea del Sud| bandiera:
bandiera: Kuwait| bandiera:
bandiera: Isole Cayman| bandiera:
bandiera: Kazakistan| bandiera:
bandiera: Laos| bandiera:
bandiera: Libano| bandiera:
bandiera: Saint Lucia| bandiera:
bandiera: Liechtenstein| bandiera:
bandiera: Sri Lanka| bandiera:
bandiera: Liberia| bandiera:
bandiera: Lesotho| bandiera:
bandiera: Lituania| bandiera:
bandiera: Lussemburgo| bandiera:
bandiera: Lettonia| bandiera:
bandiera: Libia| bandiera:
bandiera: Marocco| bandiera:
bandiera: Monaco| bandiera:
bandiera: Moldavia| bandiera:
bandiera: Montenegro| bandiera:
bandiera: Saint Martin| bandiera:
bandiera: Madagascar| bandiera:
bandiera: Isole Marshall| bandiera:
bandiera: Macedonia del Nord| bandiera:
bandiera: Mali| bandiera:
bandiera: Myanmar (Birmania)| bandiera: (Birmania)
bandiera: Mongolia| bandiera:
bandiera: RAS di Macao| bandiera:
bandiera: Isole Marianne settentrionali| bandiera:
bandiera: Martinica| bandiera:
bandiera: Mauritania| bandiera:
bandiera: Montserrat| bandiera:
bandiera: Malta| bandiera:
bandiera: Mauritius| bandiera:
bandiera: Maldive| bandiera:
bandiera: Malawi| bandiera:
bandiera: Messico| bandiera:
bandiera: Malaysia| bandiera:
bandiera: Mozambico| bandiera:
bandiera: Namibia| bandiera:
bandiera: Nuova Caledonia| bandiera:
bandiera: Niger| bandiera:
bandiera: Isola Norfolk| bandiera:
bandiera: Nigeria| bandiera:
bandiera: Nicaragua| bandiera:
bandiera: Paesi Bassi| bandiera:
bandiera: Norvegia| bandiera:
bandiera: Nepal| bandiera:
bandiera: Nauru| bandiera:
bandiera: Niue| bandiera:
bandiera: Nuova Zelanda| bandiera:
bandiera: Oman| bandiera:
bandiera: Panama| bandiera:
bandiera: Perù| bandiera:
bandiera: Polinesia francese| bandiera:
bandiera: Papua Nuova Guinea| bandiera:
bandiera: Filippine| bandiera:
bandiera: Pakistan| bandiera:
bandiera: Polonia| bandiera:
bandiera: Saint-Pierre e Miquelon| bandiera: Saint-Pierre
bandiera: Isole Pitcairn| bandiera:
bandiera: Portorico| bandiera:
bandiera: Territori palestinesi| bandiera:
bandiera: Portogallo| bandiera:
bandiera: Palau| bandiera:
bandiera: Paraguay| bandiera:
bandiera: Qatar| bandiera:
bandiera: Riunione| bandiera:
bandiera: Romania| bandiera:
bandiera: Serbia| bandiera:
bandiera: Russia| bandiera:
bandiera: Ruanda| bandiera:
bandiera: Arabia Saudita| bandiera:
bandiera: Isole Salomone| bandiera:
bandiera: Seychelles| bandiera:
bandiera: Sudan| bandiera:
bandiera: Svezia| bandiera:
bandiera: Singapore| bandiera:
bandiera: Sant’Elena| bandiera: Sant’Elena
bandiera: Slovenia| bandiera:
bandiera: Svalbard e Jan Mayen| bandiera:
bandiera: Slovacchia| bandiera:
bandiera: Sierra Leone| bandiera:
bandiera: San Marino| bandiera:
bandiera: Senegal| bandiera:
bandiera: Somalia| bandiera:
bandiera: Suriname| bandiera:
bandiera: Sud Sudan| bandiera:
bandiera: São Tomé e Príncipe| bandiera:
bandiera: El Salvador| bandiera:
bandiera: Sint Maarten| bandiera:
bandiera: Siria| bandiera:
bandiera: Eswatini| bandiera:
bandiera: Tristan da Cunha| bandiera:
bandiera: Isole Turks e Caicos| bandiera:
bandiera: Ciad| bandiera:
bandiera: Terre australi francesi| bandiera:
bandiera: Togo| bandiera:
bandiera: Thailandia| bandiera:
bandiera: Tagikistan| bandiera:
bandiera: Tokelau| bandiera:
bandiera: Timor Est| bandiera:
bandiera: Turkmenistan| bandiera:
bandiera: Tunisia| bandiera:
bandiera: Tonga| bandiera:
bandiera: Turchia| bandiera:
bandiera: Trinidad e Tobago| bandiera:
bandiera: Tuvalu| bandiera:
bandiera: Taiwan| bandiera:
bandiera: Tanzania| bandiera:
bandiera: Ucraina| bandiera:
bandiera: Uganda| bandiera:
bandiera: Isole Minori Esterne degli Stati Uniti| bandiera:
bandiera: Nazioni Unite| bandiera:
bandiera: Stati Uniti| bandiera:
bandiera: Uruguay| bandiera:
bandiera: Uzbekistan| bandiera:
bandiera: Città del Vaticano| bandiera:
bandiera: Saint Vincent e Grenadine| bandiera:
bandiera: Venezuela| bandiera:
bandiera: Isole Vergini Britanniche| bandiera:
bandiera: Isole Vergini Americane| bandiera:
bandiera: Vietnam| bandiera:
bandiera: Vanuatu| bandiera:
bandiera: Wallis e Futuna| bandiera:
bandiera: Samoa| bandiera:
bandiera: Kosovo| bandiera:
bandiera: Yemen| bandiera:
bandiera: Mayotte| bandiera:
bandiera: Sudafrica| bandiera:
bandiera: Zambia| bandiera:
bandiera: Zimbabwe| bandiera:
bandiera: Inghilterra| bandiera:
bandiera: Scozia| bandiera:
bandiera: Galles| bandiera:
`
