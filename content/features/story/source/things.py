"""Writes items/, wipes/, cards/ and art/. python3 things.py"""
import sys,os,math,random
here=os.path.dirname(os.path.abspath(__file__)); sys.path.insert(0,os.path.join(here,'../../../interface/source'))
import paper
from paper import *
from signs import words
from stage import tower
from child import child,DEFS as CHILD
paper.ROOT=os.path.join(here,'..'); paper.DEFS.update(CHILD)
S=lambda d,c,w=4,f=None:(f'<path d="{d}" fill="none" stroke="{c}" stroke-width="{w}" stroke-linecap="round" stroke-linejoin="round"'
    +(f' filter="url(#p{f})"' if f is not None else '')+'/>')
# ---- things that are shown: 400 × 400, centre 0, 0 ---------------------------------------------------------
def wax(x,y,k): return G(P('M36 0L41 12L31 18L27 28L19 32L11 42L0 34L-11 39L-19 33L-30 30L-28 17L-39 11L-38 0'
    'L-39 -11L-28 -17L-30 -30L-19 -33L-11 -39L0 -34L11 -42L19 -32L27 -28L31 -18L41 -12Z','#C5372A',1)
    +C(0,0,26,'#A42A24',None)+S('M-12 -12L12 12M12 -12L-12 12','#F7A78A',6.5),x,y,k,r=-8)
I={}
I['invitation']=G(P('M-160 -104H160V110H-160Z',white,3)+P('M-160 110L-20 -6H20L160 110Z',sand,1)+P('M-160 -104H160L0 52Z',cream,2)
    +P('M-146 -98H146L0 40Z','#FBEFD8',None)+wax(0,44,1.15),r=-6)
# … and that which ナギサ has tasted: small teeth, and no corner.
teeth='H84A17 17 0 0 0 98 -80A17 17 0 0 0 118 -63'
I['invitation-bitten']=G(P(f'M-160 -104{teeth}A17 17 0 0 0 138 -42A17 17 0 0 0 160 -22V110H-160Z',white,3)+P('M-160 110L-20 -6H20L160 110Z',sand,1)
    +P(f'M-160 -104{teeth}L0 52Z',cream,2)+P('M-146 -98H75A17 17 0 0 0 90 -76A17 17 0 0 0 106 -60L0 40Z','#FBEFD8',None)+wax(0,44,1.15),r=-6)
# What silences, and what is left of it where fire was held.
I['wax']=wax(0,0,4)
I['scorched']=G(P('M-170 -150H150L138 -60L164 10L128 70L96 52L60 118L18 92L-24 150L-70 112L-116 160L-170 128Z','#2A2030',3)
    +P('M-170 -150H138L122 -64L144 4L116 48L88 30L52 96L16 70L-28 126L-72 90L-114 136L-170 106Z','#7A4A34',None)
    +P('M-170 -150H126L106 -68L124 -4L106 24L78 8L42 70L12 44L-32 98L-74 64L-112 108L-170 80Z','#F3EEF8',None)+P('M-170 -150L-60 -150L-170 -20Z','#DDD2EE',None)
    +''.join(C(x,y,r,'#F2803A',None) for x,y,r in((140,-30,5),(70,104,6),(-20,136,5),(-118,146,5),(112,58,4))),r=4)
# For whoever beats time on it.
I['barrel']=(P('M-92 -120Q-132 0 -92 130H92Q132 0 92 -120Z','#A86C44',3)+S('M-46 -116Q-66 0 -46 126M0 -118V128M46 -116Q66 0 46 126','#8A5636',5)
    +P('M-106 -78Q0 -54 106 -78L112 -50Q0 -26 -112 -50ZM-112 52Q0 76 112 52L106 82Q0 106 -106 82Z','#6A5A78',0)+E(0,-120,92,24,'#C89468',1)
    +E(0,-120,74,15,'#7A4A34',None))
lines=lambda x,y,w,n,c='#8C7F6A',g=22:''.join(P(f'M{x} {y+i*g}h{w-(i*37)%60}v5h-{w-(i*37)%60}Z',c,None) for i in range(n))
tear='L92 176L74 156L58 178L34 160L16 182L-8 158L-30 178L-52 154L-74 174L-98 160'
I['torn-page']=G(P('M-104 -176H108L104 150'+tear+'Z','#F3E4C4',3)+P('M-92 -164H98V-40H-92Z','#E4CFA0',None)
    +P('M-60 -60Q-40 -130 -8 -104Q10 -140 34 -110Q70 -116 70 -60Z','#9AB08A',0)+C(44,-132,15,saff,0)
    +''.join(P(f'M{-76+i*38} -52V-74a12 12 0 0 1 24 0V-52Z',c,0) for i,c in enumerate((verm,blue,moss,plum)))+lines(-84,-14,170,7)
    +P('M-92 -164V138','none',None),r=5)
I['lantern']=G(C(0,10,186,'url(#lamp)',None)+P('M-7 -180H7V-120H-7Z','#8A4B32',1)+S('M-46 -118Q0 -176 46 -118',saffD,9,0)+P('M-62 -124H62V-98H-62Z',verm,2)
    +P('M-58 -98H58C134 -58 134 78 58 118H-58C-134 78 -134 -58 -58 -98Z','#FFD98A',2)
    +S('M-92 -46Q0 -22 92 -46M-112 10Q0 34 112 10M-92 66Q0 90 92 66','#E8862F',6)+P('M0 -34L34 10Q38 54 0 62Q-38 54 -34 10Z',verm,0)
    +P('M-62 116H62V142H-62Z',verm,1)+P('M-5 142H5V178H-5ZM-18 176H18L10 196H-10Z',saff,0))
I['shield']=G(P('M0 -176Q70 -140 148 -140Q156 60 0 182Q-156 60 -148 -140Q-70 -140 0 -176Z',blueD,3)
    +P('M0 -150Q64 -118 126 -118Q130 46 0 152Q-130 46 -126 -118Q-64 -118 0 -150Z',blue,1)
    +P('M-118 -30Q-90 -56 -60 -30Q-30 -56 0 -30Q30 -56 60 -30Q90 -56 118 -30L112 12Q86 -10 58 12Q30 -12 0 12Q-30 -12 -58 12Q-86 -10 -112 12Z',white,0)
    +P('M-108 26Q-84 6 -56 28Q-28 6 0 28Q28 6 56 28Q84 6 108 26L92 62Q72 46 48 64Q24 46 0 64Q-24 46 -48 64Q-72 46 -92 62Z',sky,0)+star(0,-88,40,'url(#foil)',1)
    +''.join(C(x,y,8,'#FFE9A6',0) for x,y in((-112,-104),(112,-104),(0,132))))
eye=lambda x,c:C(x,-22,17,'#FFF8E8',0)+C(x+2,-20,10,c,None)+C(x+5,-24,3.4,'#fff',None)
I['chest']=(P('M-160 -40H160V-8H-160Z','#20131F',1)+eye(-34,'#4E7A34')+eye(34,'#4E7A34')+P('M-172 -4H172L156 150H-156Z','#8A5A40',3)
    +P('M-140 18H140L132 128H-132Z','#6E4634','cut')+P('M-110 -4H-78V150H-104ZM110 -4H78V150H104Z',saffD,0)+P('M-30 -10H30V44Q0 62 -30 44Z',saff,1)
    +C(0,16,9,'#4A2A20',None)+P('M-4 18H4L7 36H-7Z','#4A2A20',None)+G(P('M-176 -44Q-172 -134 -110 -142H110Q172 -134 176 -44Z','#9C6848',3)
    +P('M-112 -44Q-110 -120 -92 -142H-60Q-78 -120 -80 -44ZM112 -44Q110 -120 92 -142H60Q78 -120 80 -44Z',saffD,0)+star(0,-92,24,'url(#foil)',0)
    +P('M-182 -52H182V-32H-182Z','#7A4E36',1),0,-6,1,r=-3))
# Of the events: a launcher that should rather not be used, a hill of confetti, a star of paper.
def heap(n,seed):
    """Bits of paper all over a hill 380 wide and 270 high, the lower ones in front."""
    r=random.Random(seed); s=''
    for i in range(n):
        t=(i/n)**.62; w=12+172*t**1.25; x=r.uniform(-w,w)
        s+=G(P(('M-15 -11H15V11H-15Z','M-14 12L0 -14L14 12Z','M-12 -12H12V12H-12Z')[i%3],(verm,saff,teal,sky,white,plum,'#EFA48B')[r.randrange(7)],
            None if i%3 else 0),x,-112+250*t+abs(x)*.06,1,r=r.uniform(0,90))
    return s
spring=lambda x,y:S(f'M{x} {y}l22 8l-22 10l22 8l-22 10l22 8','#8FA0AE',6)
I['launcher']=G(C(-84,128,44,'#6A422C',2)+C(-84,128,16,saff,None)+C(74,128,44,'#6A422C',2)+C(74,128,16,saff,None)+P('M-120 84H112V112H-120Z','#8A5A3C',1)
    +G(P('M-62 -150H62L70 96H-70Z','#4F7A94',2)+P('M-56 -144H-30L-36 90H-64Z','#6E9AB2',None)+P('M-76 -166H76V-136H-76Z',saff,1)+P('M-70 38H70V60H-70Z',saff,0)
    +P('M-54 -104H54V8H-54Z',white,1)+words('ぜったい',0,-70,25,verm)+words('ひくな',0,-28,30,verm)+''.join(spring(x,64) for x in(-52,-12,28)),0,0,r=9)
    +S('M112 96L166 40',verm,12,1)+C(170,36,17,verm,1))
I['confetti']=G(P('M-194 152Q-150 96 -108 66Q-52 -96 0 -128Q52 -96 108 66Q150 96 194 152Z','#C9803A',2)+heap(230,5))
I['paper-star']=(C(0,0,186,'url(#lamp)',None)+star(0,0,132,saffD,2,.5)+star(0,-3,124,'url(#foil)',0,.5)
    +S('M0 -116V0M0 0L-108 -36M0 0L-68 94M0 0L68 94M0 0L108 -36','#FFF3C4',4))
shoe=lambda x,y:P(f'M{x-20} {y}V{y-26}H{x+14}V{y-14}Q{x+40} {y-14} {x+40} {y}Z',verm,1)
# The hind half of a horse, worn by whoever draws the short straw, before a castle that holds the moon on two threads.
I['horse']=G(P('M-62 -138H132V-127H-62Z','#8A5636',1)+P('M71 -130H73V-104H71ZM105 -130H107V-40H105Z',sand,None)
    +G(P('M0 0A56 56 0 1 0 46 84A46 46 0 1 1 0 0Z','#FFE08A',2),72,-106,.75)+tower(-62,178,60,254,'#B7ABD0','#6B5A98',0,2,verm)
    +tower(-110,178,54,218,'#A79AC4','#7C6AA4',1,2)+tower(-14,178,54,226,'#A79AC4','#7C6AA4',1,2)
    +P('M-150 20Q-192 20 -190 110Q-176 96 -164 108Q-160 70 -138 56Z','#5A3824',2)+P('M-118 70H-66V168H-118ZM18 70H70V168H18Z','#8A5636',1)+shoe(-94,190)
    +shoe(42,190)+P('M-148 50Q-140 -24 -60 -28Q20 -34 96 -20V92Q10 116 -60 108Q-136 112 -148 50Z','#A86C44',2)
    +P('M-110 10Q-60 -12 -20 12Q-50 34 -60 66Q-100 50 -110 10Z','#C08A5C',None)+P('M96 -20L84 -6L96 8L84 22L96 36L84 50L96 64L84 78L96 92H112V-20Z',white,0)
    +''.join(C(104,y,5,verm,None) for y in(-4,24,52,80)))
# As far as anybody came.
I['crate']=G(P('M-176 -120L-140 -160H186L150 -120Z','#D9A468',2)+P('M150 -120L186 -160V120L150 160Z','#8A5636',1)+P('M-176 -120H150V160H-176Z','#B5793E',2)
    +P('M-176 -120H150V-92H-176ZM-176 132H150V160H-176ZM-176 -92H-148V132H-176ZM122 -92H150V132H122Z','#9C6238',0)
    +''.join(P(f'M-148 {y}H122V{y+3}H-148Z','#9C6238',None) for y in(-36,20,76))+G(words('ナギサ、',0,-34,54,white)+words('きた！',6,34,66,white),-14,8,r=-7)
    +G(P('M0 26Q-34 10 -30 -14Q-16 -34 0 -34Q16 -34 30 -14Q34 10 0 26Z','#F7B4A4',0)+S('M0 22V-28M0 22L-18 -18M0 22L18 -18','#E8705A',3),84,98,.8,r=12))
# ナギサ's: what the sea has brought today, and on the day when everybody has got back his own.
pail=lambda s: G(S('M-112 -40C-104 -176 104 -176 112 -40','#8A9AAA',10)+s+P('M-124 -40H124L98 160Q0 184 -98 160Z','#CDEBE3',3)
    +P('M-118 6H118L114 40H-114Z',verm,1)+P('M-130 -52H130V-30H-130Z','#7FC4BA',2)+star(0,98,30,saff,1),0,0,r=3)
boot=P('M-34 -78H22V14Q58 18 66 40V60H-34Z','#8A5636',2)+P('M-40 -84H28V-64H-40Z','#C08A5C',1)+P('M-38 54H70V68H-38Z','#5A3824',1)
lid=P('M-62 0A62 62 0 1 1 62 0A62 62 0 1 1 -62 0Z','#8FA0AE',2)+C(0,0,44,'#A9B8C4',0)+C(0,0,15,verm,1)
feather=P('M0 84Q-46 10 -4 -86Q50 -20 12 50L6 90Z',white,2)+S('M4 86Q-2 10 0 -60M2 20L-18 0M4 40L24 16M1 -8L20 -26',sky,4)
stone=lambda x,y:C(x,y,34,'#9A98A8',2)+C(x-10,y-10,9,'#C3C1CE',None)
I['bucket']=pail(G(feather,-12,-112,.95,r=-8)+G(lid,64,-92,1,r=12)+G(boot,-66,-92,1,r=166)+stone(4,-66))
I['bucket-stone']=pail(stone(0,-72))
I['bucket-empty']=pail('')
I['child']=child()
# The family of コダマ's bird: three sit in his antlers, three on his shoulders.
bird=(P('M-64 -236C-50 -258 -20 -262 -4 -244C4 -276 44 -284 58 -254L80 -246L60 -234C56 -196 20 -180 -12 -194C-34 -200 -44 -214 -64 -236Z','#F2B33D',2)
    +P('M-36 -230C-10 -236 14 -228 20 -210C2 -200 -22 -206 -36 -230Z','#D9862E',0)+P('M58 -254L82 -246L60 -238Z',verm,None)+C(40,-252,5,'#2A2440',None))
birds=''.join(G(G(bird,-8,228),x,y,(m*.46,.46)) for x,y,m in((-146,-146,1),(88,-142,-1),(154,-158,-1),(-125,158,1),(-62,160,1),(104,158,-1)))
# What ヨイ hides behind, and what laughs at her joke.
def blade(i,n,r,c,f=None):
    a,b=(math.pi*(1.08-1.16*(i+k)/n) for k in(0,1))
    tip=f'{1.04*r*math.cos((a+b)/2):.0f} {130-1.04*r*math.sin((a+b)/2):.0f}'
    return P(f'M0 130L{r*math.cos(a):.0f} {130-r*math.sin(a):.0f}L{tip}L{r*math.cos(b):.0f} {130-r*math.sin(b):.0f}Z',c,f)
fan=(G(''.join(blade(i,11,188,('#3A2C5C','#7A4E94')[i%2]) for i in range(11)),f=2)+''.join(blade(i,11,150,('#F3CF8A','#FFE3A8')[i%2]) for i in range(11))
    +''.join(blade(i,11,132,('#4A3870','#8A5CA4')[i%2]) for i in range(11))+C(0,130,15,saff,1))
I['smiling-moon']=(P('M-150 190V-60Q-150 -190 0 -190Q150 -190 150 -60V190Z','#C9A0D0',3)
    +P('M-130 172V-56Q-130 -170 0 -170Q130 -170 130 -56V172Z','#251C4A',None)+C(6,-10,112,'url(#lamp)',None,'opacity=".55"')
    +G(P('M-82 -22Q-62 62 0 62Q62 62 82 -22Q54 32 0 32Q-54 32 -82 -22Z','#FFE9A6',1),4,-14,1,r=-12)
    +''.join(star(x,y,r,'#FFF3C4',None,.3,4) for x,y,r in((-84,-96,11),(72,-112,13),(96,66,9),(-12,-136,8)))
    +P('M-130 112Q-104 74 -70 96Q-46 62 -8 92Q20 84 26 112Q8 128 -130 128ZM130 146Q112 112 80 128Q52 108 32 146Z','#7A68A8',1)
    +P('M-166 170H166V196H-166Z','#E6C8EA',2)
    +P('M-150 172V-60Q-150 -120 -122 -152L-186 -126V196L-150 172ZM150 172V-60Q150 -120 122 -152L186 -126V196L150 172Z','#A87CB4',2))
# カガリ is the curtain. The cut edge lies where that of the stage begins.
I['peeping-crown']=('<clipPath id="edge"><path d="M-200 -200H40V200H-200Z"/></clipPath>'
    +G(P('M80 -60Q-30 -74 -62 -8Q-96 60 -44 112Q-52 62 -14 50Q-30 120 0 170Q16 110 80 96Z','#C8322C',2)+G(crown(0,0,112),26,-42,1,r=-24)
    +G(P('M0 0L-34 -22L-40 10L-28 22ZM0 0L34 -22L40 10L28 22Z',saff,1)+C(0,0,9,white,0),-34,14,.9,r=-50),a='clip-path="url(#edge)"'))
# ヒサメ's score with the one scorched note, and オキ's two pieces of wood that call him.
I['score']=G(P('M-170 -130H170V130H-170Z',white,3)+''.join(P(f'M-146 {y+i*16}H146V{y+i*16+2.5}H-146Z','#B9B2C4',None) for y in(-92,26) for i in range(5))
    +C(12,-32,62,'#F0C58A',None,'opacity=".35"')+C(12,-32,38,'#B5793E',None,'opacity=".4"')+E(8,-24,19,14,'#3A2018',0)+P('M22 -28V-92H27V-24Z','#3A2018',None)
    +P('M27 -92Q50 -78 46 -52Q40 -68 27 -70Z','#3A2018',None),r=-4)
stick=lambda x,r:G(P('M-26 -120H26V120H-26Z','#C98F56',2)+P('M-16 -108H-8V108H-16ZM6 -96H11V100H6Z','#B5793E',None)+P('M-26 78H26V90H-26Z',verm,0),x,-6,1,r=r)
I['clappers']=S('M-62 112Q-40 190 0 168Q40 190 62 112',verm,9,1)+stick(-58,10)+stick(58,-10)
# The whole town, from behind, each with a handful of confetti. Sheets stand side by side.
def neighbour(x,y,c,hair,hand):
    arm=S(f'M{x+hand*20} {y+44}L{x+hand*34} {y-34}',c,13,0)+C(x+hand*35,y-42,9,'#D9A27E',0)+''.join(
        P(f'M{x+hand*35+a} {y-58+b}l9 3l-4 8l-8 -4Z',k,None) for a,b,k in((-12,-4,saff),(-2,-12,verm),(8,-3,sky),(0,0,white))) if hand else ''
    return arm+P(f'M{x-32} 200V{y+52}Q{x-30} {y+24} {x} {y+24}Q{x+30} {y+24} {x+32} {y+52}V200Z',c,1)+C(x,y,25,hair,1)
I['crowd']=''.join(neighbour(x,y-150,*a) for x,y,*a in((-168,44,'#5B4A86','#3A2A4A',1),(-112,30,'#7A4468','#2E2240',0),(-52,46,'#3E6480','#4A2C3A',-1),
    (8,32,'#6A5590','#3A2A4A',1),(70,44,'#80503E','#2E2240',0),(128,34,'#41707A','#4A3040',-1),(172,50,'#6A3E6E','#33243E',0)))
# What opens the theatre, with its mouth sealed and free again.
bell=lambda s='':(P('M-16 -190H16V-140H-16Z',verm,1)+P('M-26 96H26V126A26 26 0 0 1 -26 126Z',saffD,1)
    +P('M0 -156Q92 -150 104 -30Q110 66 150 104H-150Q-110 66 -104 -30Q-92 -150 0 -156Z','url(#foil)',3)+P('M-106 -16H106L108 10H-108Z',verm,0)
    +P('M-160 94H160V122H-160Z',saff,1)+s)
I['bell']=bell(); I['bell-sealed']=bell(wax(0,116,1.7))
# ---- marks over heads: 160 × 160 -----------------------------------------------------------------------------
M={}
bub=lambda c,s:G(P('M-62 -8C-62 -50 -34 -68 0 -68C34 -68 62 -50 62 -8C62 34 34 50 4 50L-30 74L-26 46C-50 38 -62 20 -62 -8Z',white,2)+s)
M['surprise']=bub(0,P('M-9 -48H9L5 4H-5Z',verm,None)+C(0,22,8.5,verm,None))
M['question']=bub(0,S('M-18 -28Q-16 -46 2 -46Q22 -46 20 -28Q18 -14 4 -8Q0 -6 0 4',teal,10)+C(0,24,7.5,teal,None))
M['idea']=bub(0,C(0,-12,42,'url(#lamp)',None)+P('M-24 -16A24 24 0 1 1 24 -16Q22 0 12 8V18H-12V8Q-22 0 -24 -16Z',saff,0)
    +P('M-11 20H11V26H-11ZM-8 28H8V33H-8Z',ink,None))
M['heart']=bub(0,P('M0 32Q-44 2 -40 -20Q-36 -42 -16 -42Q-4 -42 0 -28Q4 -42 16 -42Q36 -42 40 -20Q44 2 0 32Z','#E8506A',0))
M['anger']=bub(0,S('M-32 -14Q-14 -14 -14 -34M32 -14Q14 -14 14 -34M-32 8Q-14 8 -14 28M32 8Q14 8 14 28',verm,9))
M['note']=bub(0,P('M-14 -40L28 -48V8H20V-28L-6 -23V18H-14Z',plum,None)+E(-18,18,13,10,plum)+E(15,9,13,10,plum))
M['silence']=bub(0,''.join(C(x,-8,8.5,ink,None) for x in(-28,0,28)))
# ---- rule pictures: light goes first, dark last --------------------------------------------------------------
def grey(n,body,defs):
    picture=f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 667 375" width="667" height="375"><defs>{defs}</defs>{body}</svg>\n'
    open(os.path.join(paper.ROOT,'wipes',n+'.svg'),'w').write(picture)
# ---- what effects are made of -----------------------------------------------------------------------------------
A={}
A['rays']=(900,''.join(P(f'M0 0L{450*math.cos(a-.09):.0f} {450*math.sin(a-.09):.0f}L{450*math.cos(a+.09):.0f} {450*math.sin(a+.09):.0f}Z','#fff',None)
    for a in[2*math.pi*i/16 for i in range(16)]))
A['petal']=(44,P('M-16 4Q-12 -16 6 -15Q16 -12 17 -2Q10 0 14 6Q4 16 -8 12Q-16 10 -16 4Z','#F7B4C0',0)+P('M-12 4Q-4 -6 10 -6Q0 2 -12 4Z','#FFD9DE',None))
A['petal-2']=(44,P('M-14 -6Q2 -18 14 -6Q18 6 8 14Q4 8 -2 14Q-16 8 -14 -6Z','#F3959F',0)+P('M-8 -4Q2 -10 9 -2Q2 0 -8 -4Z','#FFC9D2',None))
# A strip of paper, as it rains here.
A['rain']=(60,P('M-3 -27H3V27H-3Z','#DCEBFF',None))
# They hang where the Kings stand, at the lower edge of the screen.
A['birds'],A['fan']=(600,G(birds,0,0,1.5)),(600,G(fan,0,0,1.5))
def gore(a,b,c): return P(f'M0 -292Q{a*.7:.0f} -270 {a} -150Q{(a+b)/2:.0f} -178 {b} -150Q{b*.7:.0f} -270 0 -292Z',c,None)
ribs=[-290,-200,-100,0,100,200,290]
A['umbrella']=(600,P('M-6 -180H6V300H-6Z','#8A5636',1)+G(''.join(gore(a,b,(verm,'#D9503C')[i%2]) for i,(a,b) in enumerate(zip(ribs,ribs[1:]))),f=2)
    +S('M-246 -206Q-120 -236 0 -238Q120 -236 246 -206',saff,9)+P('M-9 -300H9V-284H-9Z',saffD,0))
A['seal']=(100,wax(0,0,1.05))
A['disc']=(140,C(0,0,60,'#fff',2)+C(0,0,50,'#000',None,'opacity=".12"'))
A['lace']=(740,lace(0,0,330,40,'#F2B33D',None,3)+lace(0,0,318,40,'#FFE9A6','#F2B33D',None)+C(0,0,286,white,1)+C(0,0,272,'#FBEFD8',None))
A['crown']=(110,P('M-40 30L-48 -24L-22 0L0 -38L22 0L48 -24L40 30Q0 42 -40 30Z','#EBD3A4',None)
    +''.join(C(x,y,5,'#EBD3A4',None) for x,y in((-48,-30),(0,-45),(48,-30))))
def little_stage(w=860,h=380):
    """The title of a story is announced on a stage of its own: 860 × 380, its curtain just drawn."""
    s=P(cut(w,h,22),plumD,3)+P(cut(w-12,h-12,18,6,6),'url(#foil)',0)+P(cut(w-28,h-28,14,14,14),plum,None)+P(cut(w-52,h-52,8,26,26),white,'cut')
    s+=E(w/2,h/2+20,310,130,'url(#glow)',None,'opacity=".5"')
    side=''.join(P(f'M26 26H{a}Q{b} {h*.46:.0f} {e} {h*.6:.0f}L{e-14} {h*.66:.0f}Q{e+10} {h*.82:.0f} {e+14} {h-26}H26Z',c,1)
        for a,b,e,c in((190,150,84,vermD),(150,118,66,'#C23A2C'),(112,86,50,verm),(76,58,38,'#C23A2C')))
    side+=P(f'M20 {h*.585:.0f}Q60 {h*.63:.0f} 92 {h*.585:.0f}L94 {h*.65:.0f}Q60 {h*.7:.0f} 20 {h*.655:.0f}Z',saff,1)+C(84,h*.62,9,saffD,0)
    s+=side+f'<g transform="translate({w} 0) scale(-1 1)">{side}</g>'
    n=9; q=(w-52)/n
    s+=''.join(P(f'M{26+i*q:.1f} 24H{26+(i+1)*q:.1f}V52Q{26+(i+.5)*q:.1f} 92 {26+i*q:.1f} 52Z',saff,1)
        +P(f'M{26+i*q:.1f} 24H{26+(i+1)*q:.1f}V46Q{26+(i+.5)*q:.1f} 84 {26+i*q:.1f} 46Z',(verm,'#C23A2C')[i%2],None) for i in range(n))
    s+=P(f'M14 14H{w-14}V32H14Z',plum,1)+P(f'M14 30H{w-14}V35H14Z',saff,None)
    s+=''.join(C(x,h-20,15,'#FFD98A',None,'opacity=".35"')+P(f'M{x-11} {h-14}a11 11 0 0 1 22 0Z','#FFF0B8',0) for x in range(60,w-30,74))
    return s+lace(w/2,10,46,14,'url(#foil)',None,2)+C(w/2,10,33,vermD,0)+crown(w/2,23,46,0)
if __name__=='__main__':
    for d in('items','wipes','art'): os.makedirs(os.path.join(paper.ROOT,d),exist_ok=True)
    for n,s in I.items(): save(f'items/{n}.svg',400,400,s,(-200,-200,400,400))
    for n,s in M.items(): save(f'items/mark-{n}.svg',160,160,s,(-80,-80,160,160))
    for n,(w,s) in A.items(): save(f'art/{n}.svg',w,w,s,(-w/2,-w/2,w,w))
    save('cards/title-stage.svg',920,470,G(little_stage(),30,54))
    light=('<linearGradient id="light" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#fff" stop-opacity=".75"/>'
        '<stop offset=".7" stop-color="#fff" stop-opacity=".3"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>')
    save('art/beam.svg',600,900,'<path d="M220 0H380L600 900H0Z" fill="url(#light)"/>',(0,0,600,900),{'light':light})
    # The curtain opens from the middle, below first.
    grey('curtain','<rect width="667" height="375" fill="url(#a)"/>',
        '<radialGradient id="a" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="1" gradientTransform="translate(333.5 430) scale(380 1050)">'
        '<stop stop-color="#fff"/><stop offset="1" stop-color="#000"/></radialGradient>')
    # The picture shrinks to a point.
    grey('iris','<rect width="667" height="375" fill="#fff"/><circle cx="333.5" cy="187.5" r="383" fill="url(#a)"/>',
        '<radialGradient id="a"><stop stop-color="#000"/><stop offset="1" stop-color="#fff"/></radialGradient>')
    # The lower right corner is lifted and drawn over to the left.
    grey('page','<rect width="667" height="375" fill="url(#a)"/>',
        '<radialGradient id="a" gradientUnits="userSpaceOnUse" cx="-420" cy="-520" r="1410">'
        '<stop offset=".47" stop-color="#000"/><stop offset="1" stop-color="#fff"/></radialGradient>')
    print(len(I)+len(M),'items')
