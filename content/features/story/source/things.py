"""Writes items/, wipes/ and art/. python3 things.py"""
import sys,os,math,random
here=os.path.dirname(os.path.abspath(__file__)); sys.path.insert(0,os.path.join(here,'../../../interface/source'))
import paper
from paper import *
paper.ROOT=os.path.join(here,'..')
S=lambda d,c,w=4,f=None:f'<path d="{d}" fill="none" stroke="{c}" stroke-width="{w}" stroke-linecap="round" stroke-linejoin="round"'+(f' filter="url(#p{f})"' if f is not None else '')+'/>'
# ---- things that are shown: 400 × 400, centre 0, 0 ---------------------------------------------------------
def wax(x,y,k): return G(P('M36 0L41 12L31 18L27 28L19 32L11 42L0 34L-11 39L-19 33L-30 30L-28 17L-39 11L-38 0L-39 -11L-28 -17L-30 -30L-19 -33L-11 -39L0 -34L11 -42L19 -32L27 -28L31 '
    '-18L41 -12Z','#C5372A',1)+C(0,0,26,'#A42A24',None)+S('M-12 -12L12 12M12 -12L-12 12','#F7A78A',6.5),x,y,k,r=-8)
I={}
I['invitation']=G(P('M-160 -104H160V110H-160Z',white,3)+P('M-160 110L-20 -6H20L160 110Z',sand,1)+P('M-160 -104H160L0 52Z',cream,2)+P('M-146 -98H146L0 40Z','#FBEFD8',None)+wax(0,44,1.15),r=-6)
lines=lambda x,y,w,n,c='#8C7F6A',g=22:''.join(P(f'M{x} {y+i*g}h{w-(i*37)%60}v5h-{w-(i*37)%60}Z',c,None) for i in range(n))
tear='L92 176L74 156L58 178L34 160L16 182L-8 158L-30 178L-52 154L-74 174L-98 160'
I['torn-page']=G(P('M-104 -176H108L104 150'+tear+'Z','#F3E4C4',3)+P('M-92 -164H98V-40H-92Z','#E4CFA0',None)+P('M-60 -60Q-40 -130 -8 -104Q10 -140 34 -110Q70 -116 70 -60Z','#9AB08A',0)+C(44,-132,15,saff,0)+
    ''.join(P(f'M{-76+i*38} -52V-74a12 12 0 0 1 24 0V-52Z',c,0) for i,c in enumerate((verm,blue,moss,plum)))+lines(-84,-14,170,7)+P('M-92 -164V138','none',None),r=5)
I['lantern']=G(C(0,10,186,'url(#lamp)',None)+P('M-7 -180H7V-120H-7Z','#8A4B32',1)+S('M-46 -118Q0 -176 46 -118',saffD,9,0)+P('M-62 -124H62V-98H-62Z',verm,2)+P('M-58 -98H58C134 -58 '
    '134 78 58 118H-58C-134 78 -134 -58 -58 -98Z','#FFD98A',2)+S('M-92 -46Q0 -22 92 -46M-112 10Q0 34 112 10M-92 66Q0 90 92 66','#E8862F',6)+P('M0 -34L34 10Q38 54 0 62Q-38 54 '
        '-34 10Z',verm,0)+P('M-62 116H62V142H-62Z',verm,1)+P('M-5 142H5V178H-5ZM-18 176H18L10 196H-10Z',saff,0))
I['shield']=G(P('M0 -176Q70 -140 148 -140Q156 60 0 182Q-156 60 -148 -140Q-70 -140 0 -176Z',blueD,3)+P('M0 -150Q64 -118 126 -118Q130 46 0 152Q-130 46 -126 -118Q-64 -118 0 -150Z',blue,1)+P(
    'M-118 -30Q-90 -56 -60 -30Q-30 -56 0 -30Q30 -56 60 -30Q90 -56 118 -30L112 12Q86 -10 58 12Q30 -12 0 12Q-30 -12 -58 12Q-86 -10 -112 12Z',white,0)+P('M-108 26Q-84 6 -56 28Q-28 6 '
        '0 28Q28 6 56 28Q84 6 108 26L92 62Q72 46 48 64Q24 46 0 64Q-24 46 -48 64Q-72 46 -92 62Z',sky,0)+star(0,-88,40,'url(#foil)',1)+''.join(C(x,y,8,'#FFE9A6',0) for x,y in((-112,-104),(112,-104),(0,132))))
# ---- marks over heads: 160 × 160 -----------------------------------------------------------------------------
M={}
bub=lambda c,s:G(P('M-62 -8C-62 -50 -34 -68 0 -68C34 -68 62 -50 62 -8C62 34 34 50 4 50L-30 74L-26 46C-50 38 -62 20 -62 -8Z',white,2)+s)
M['surprise']=bub(0,P('M-9 -48H9L5 4H-5Z',verm,None)+C(0,22,8.5,verm,None))
M['question']=bub(0,S('M-18 -28Q-16 -46 2 -46Q22 -46 20 -28Q18 -14 4 -8Q0 -6 0 4',teal,10)+C(0,24,7.5,teal,None))
M['idea']=bub(0,C(0,-12,42,'url(#lamp)',None)+P('M-24 -16A24 24 0 1 1 24 -16Q22 0 12 8V18H-12V8Q-22 0 -24 -16Z',saff,0)+P('M-11 20H11V26H-11ZM-8 28H8V33H-8Z',ink,None))
M['heart']=bub(0,P('M0 32Q-44 2 -40 -20Q-36 -42 -16 -42Q-4 -42 0 -28Q4 -42 16 -42Q36 -42 40 -20Q44 2 0 32Z','#E8506A',0))
M['anger']=bub(0,S('M-32 -14Q-14 -14 -14 -34M32 -14Q14 -14 14 -34M-32 8Q-14 8 -14 28M32 8Q14 8 14 28',verm,9))
M['note']=bub(0,P('M-14 -40L28 -48V8H20V-28L-6 -23V18H-14Z',plum,None)+E(-18,18,13,10,plum)+E(15,9,13,10,plum))
M['silence']=bub(0,''.join(C(x,-8,8.5,ink,None) for x in(-28,0,28)))
# ---- rule pictures: light goes first, dark last --------------------------------------------------------------
def grey(n,body,defs): open(os.path.join(paper.ROOT,'wipes',n+'.svg'),'w').write(f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 667 375" width="667" height="375"><defs>{defs}</defs>{body}</svg>\n')
# ---- what effects are made of -----------------------------------------------------------------------------------
A={}
A['rays']=(900,''.join(P(f'M0 0L{450*math.cos(a-.09):.0f} {450*math.sin(a-.09):.0f}L{450*math.cos(a+.09):.0f} {450*math.sin(a+.09):.0f}Z','#fff',None) for a in[2*math.pi*i/16 for i in range(16)]))
A['petal']=(44,P('M-16 4Q-12 -16 6 -15Q16 -12 17 -2Q10 0 14 6Q4 16 -8 12Q-16 10 -16 4Z','#F7B4C0',0)+P('M-12 4Q-4 -6 10 -6Q0 2 -12 4Z','#FFD9DE',None))
A['petal-2']=(44,P('M-14 -6Q2 -18 14 -6Q18 6 8 14Q4 8 -2 14Q-16 8 -14 -6Z','#F3959F',0)+P('M-8 -4Q2 -10 9 -2Q2 0 -8 -4Z','#FFC9D2',None))
A['seal']=(100,wax(0,0,1.05))
A['disc']=(140,C(0,0,60,'#fff',2)+C(0,0,50,'#000',None,'opacity=".12"'))
A['lace']=(740,lace(0,0,330,40,'#F2B33D',None,3)+lace(0,0,318,40,'#FFE9A6','#F2B33D',None)+C(0,0,286,white,1)+C(0,0,272,'#FBEFD8',None))
A['crown']=(110,P('M-40 30L-48 -24L-22 0L0 -38L22 0L48 -24L40 30Q0 42 -40 30Z','#EBD3A4',None)+''.join(C(x,y,5,'#EBD3A4',None) for x,y in((-48,-30),(0,-45),(48,-30))))
if __name__=='__main__':
    for d in('items','wipes','art'): os.makedirs(os.path.join(paper.ROOT,d),exist_ok=True)
    for n,s in I.items(): save(f'items/{n}.svg',400,400,s,(-200,-200,400,400))
    for n,s in M.items(): save(f'items/mark-{n}.svg',160,160,s,(-80,-80,160,160))
    for n,(w,s) in A.items(): save(f'art/{n}.svg',w,w,s,(-w/2,-w/2,w,w))
    save('art/beam.svg',600,900,'<path d="M220 0H380L600 900H0Z" fill="url(#light)"/>',(0,0,600,900),{'light':'<linearGradient id="light" x1="0" y1="0" x2="0" y2="1"><stop '
        'stop-color="#fff" stop-opacity=".75"/><stop offset=".7" stop-color="#fff" stop-opacity=".3"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>'})
    # The curtain opens from the middle, below first.
    grey('curtain','<rect width="667" height="375" fill="url(#a)"/>','<radialGradient id="a" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="1" gradientTransform="translate(333.5 '
        '430) scale(380 1050)"><stop stop-color="#fff"/><stop offset="1" stop-color="#000"/></radialGradient>')
    # The picture shrinks to a point.
    grey('iris','<rect width="667" height="375" fill="#fff"/><circle cx="333.5" cy="187.5" r="383" fill="url(#a)"/>','<radialGradient id="a"><stop stop-color="#000"/><stop '
        'offset="1" stop-color="#fff"/></radialGradient>')
    # The lower right corner is lifted and drawn over to the left.
    grey('page','<rect width="667" height="375" fill="url(#a)"/>','<radialGradient id="a" gradientUnits="userSpaceOnUse" cx="-420" cy="-520" r="1410"><stop offset=".47" '
        'stop-color="#000"/><stop offset="1" stop-color="#fff"/></radialGradient>')
    print(len(I)+len(M),'items')
