import { readEmojiTable } from './readEmojiTable'

/** Emoji, each with the emoticons that stand for it. */
const TABLE = String.raw`
🙆 *\0/* *\O/* \0/ \O/
😑 -___- -__- -_-
😂 :'-) :')
😅 ':-) ':-D ':) '=) ':D '=D
😆 >:-) >:) >;) >=)
😓 ':-( ':( '=(
😠 >:-( >:( :@
😢 :'-( :'( ;-( ;(
😇 O:-) 0:-3 0:-) 0;^) O;-) 0;-) O:-3 0:3 0:) O:) O=) O:3
😛 :-Þ :-P :Þ :-b :P =P :b :-p :p =p
💔 </3
😃 :-D :D =D
😉 ;-) *-) ;-] ;^) ;) *) ;] ;D
😘 :-* :^* :* =*
😜 >:P X-P >:p x-p
😞 >:[ :-( :-[ :( :[ =(
😣 >.<
😵 #-) %-) X-) #) %) X)
😎 B-) 8-) B-D 8-D B) 8)
😕 >:\ >:/ :-/ :-. :/ :\ =/ =\ :L =L
😮 :-O O_O >:O :O :-o o_o >:o :o
😶 :-X :-# :X :# =X =# :-x :x =x
🙂 :-) :) =] =) :]
👍 (y) (Y)
❤️ <3
😨 D:
😳 :$ =$
😐 :|
`

/** The emoji of each emoticon. */
export const EMOTICONS = readEmojiTable(TABLE)
