#!/usr/bin/env python3
"""Lets a figure say a text on its own instrument: a note for each syllable, high where the voice would rise.
python3 speak.py FIGURE PIECE TEXT      prints one piece for scores/voice-FIGURE.txt
python3 speak.py home                   writes all lines of the home screen anew into scores/voices-home.txt
python3 speak.py story main/1001        gives that story voices: scores/voices-1001.txt, and a 音Voice before each page
A voice says how a line begins, the rest is read in silence. A line on the home screen stays as long as its voice lasts: silence follows there."""
import re, sys, os

TOP = os.path.join(os.path.dirname(os.path.abspath(__file__)), '..', '..')
# hundredths a syllable, the notes of his scale, what the second part adds at the end of a sentence
FIGURES = {
    'kagari': (12, 'e4 f#4 a4 b4 c#5 e5 f#5 a5', ''),
    'mio': (16, 'c4 d4 f4 g4 a4 c5 d5 f5', ''),
    'kodama': (16, 'g4 a4 c5 d5 e5 g5 a5 c6', 'e6:7 g6:7 e6:16'),
    'yoi': (18, 'e4 g4 a4 c5 d5 e5 g5 a5', ''),
    'hinata': (11, 'g4 a4 c5 d5 e5 g5 a5 c6', 'c4:7 g4:16'),
    'hisame': (16, 'b3 e4 f#4 g#4 b4 c#5 e5 f#5', ''),
    'oki': (13, 'a3 c4 d4 f4 g4 a4 c5 d5', ''),
    'nagisa': (11, 'f4 g4 a4 c5 d5 f5 g5 a5', 'a5:5 c6:5 f6:10'),
    'narrator': (17, 'e4 g4 a4 c5 d5 e5 g5 a5', ''),
}
NAMES = {'カガリ': 'kagari', 'ミオ': 'mio', 'コダマ': 'kodama', 'ヨイ': 'yoi', 'ヒナタ': 'hinata', 'ヒサメ': 'hisame', 'オキ': 'oki', 'ナギサ': 'nagisa', '語り部': 'narrator'}
KINGS = ['kagari', 'mio', 'kodama', 'yoi', 'hinata', 'hisame', 'oki', 'nagisa']
# An open vowel is sung longer than a closed one.
LENGTHS = {'あかさたなはまやらわがざだばぱゃぁおこそとのほもよろをごぞどぼぽょぉ': 1.2, 'いきしちにひみりぎじぢびぴぃうくすつぬふむゆるぐずづぶぷゅぅ': 0.8}
VOWELS = {'あかさたなはまやらわがざだばぱゃぁ': 0, 'いきしちにひみりぎじぢびぴぃ': 1, 'うくすつぬふむゆるぐずづぶぷゅぅ': 0, 'えけせてねへめれげぜでべぺぇ': 0, 'おこそとのほもよろをごぞどぼぽょぉ': -1}


def reading(text):
    text = re.sub(r'<r=(.*?)>.*?</r>', r'\1', text.replace('\\n', ''))
    return ''.join(chr(ord(c) - 96) if 'ァ' <= c <= 'ヶ' else c for c in text)


def row(table, kana, usual):
    return next((value for row, value in table.items() if kana[-1] in row), usual)


def beginning(text, most):
    """As many phrases as fit into that many syllables, and no fewer than fill half of them."""
    said = ''
    for phrase in re.findall('[^、。！？…― 　]+[、。！？…― 　]*|[…]+', reading(text)):
        if len(re.sub('[^ぁ-ゖ]', '', said)) > most / 2 and len(said + phrase) > most:
            break
        said += phrase
    return said


def speak(figure, text):
    pace, scale, ends = FIGURES[figure]
    scale, line, more, clock = scale.split(), [], [], 0
    sentences = re.findall(r'[^、。！？…― 　]+[、。！？…― 　]*|[…]+', text)
    heard = 0
    for number, sentence in enumerate(sentences):
        sound = re.sub('[、。！？…― 　]', '', sentence)
        marks = sentence[len(sound) :]
        notes = []  # [degree, length]; none is a rest
        kana = [k for k in re.findall('[ぁ-ゖー][ゃゅょぁぃぅぇぉ]?', sound)]
        for i, k in enumerate(kana):
            if k[0] == 'っ':
                notes.append([None, round(pace * 0.7)])
                continue
            if k[0] in 'ーん' and notes:
                notes[-1][1] += round(pace * 0.8)
                continue
            place = i / max(1, len(kana) - 1)
            shape = 2.2 if i == 0 else 4.6 - 2.4 * place + ('！' in marks)
            degree = max(0, min(7, round(shape + row(VOWELS, k, 0))))
            if [n[0] for n in notes[-2:]] == [degree, degree]:
                degree += 1 if i % 2 else -1
            notes.append([degree, round(pace * row(LENGTHS, k, 1) * (1.25 if i % 3 == 0 else 0.85))])  # a word leans on its first syllable
        sung = [n for n in notes if n[0] is not None]
        if sung:
            if '？' in marks:
                sung[-1][0] = min(7, (sung[-2][0] if len(sung) > 1 else 3) + 2)
            elif '！' in marks:
                sung[-1][0] = 5
            elif number == len(sentences) - 1 or '。' in marks:
                sung[-1][0] = 2
            sung[-1][1] += round(pace * (1.6 if re.search('[。！？…]', marks) else 0.5))
        for degree, length in notes:
            line.append(f'{"." if degree is None else scale[degree]}:{length}')
            clock += length
        rest = 30 if '…' in marks or not sound else 20 if re.search('[。！？]', marks) else 8
        if ends and re.search('[。！？]', marks):
            more.append(f'.:{clock - heard - 4} {ends}')
            heard = clock - 4 + sum(int(n) for n in re.findall(r':(\d+)', ends))
        line.append(f'.:{rest}')
        clock += rest
    if line[-1].startswith('.'):
        line.pop()
    return [f'a: {" ".join(line)}'] + ([f'b: {" ".join(more)}'] if more else [])


def home():
    king, names, out = 0, [], ['# What the Kings say on the home screen, line by line. Written by source/speak.py; a note may be changed by hand.']
    for row in open(f'{TOP}/master/home/HomeMessageMaster.txt', encoding='utf8'):
        cells = [c.strip() for c in row.split('|')]
        if m := re.match(r'\* KingId: (\d+)', row):
            king = int(m[1])
            out += ['', f'piece home-{KINGS[king - 1]} = voice-{KINGS[king - 1]}', 'loud -23']
        elif cells[0] == 'Id':
            names = cells
        elif cells[0].isdigit():
            figure = KINGS[king - 1]
            message = cells[names.index('Message')]
            to_read = max(4, 1.5 + len(reading(message)) / 8)
            said = speak(figure, beginning(message, 190 // FIGURES[figure][0]))
            out += ['', f'piece voice-{figure}-home_{cells[0]} = home-{figure}', f'lasts {to_read:.1f}', *said]
    open(f'{TOP}/sound/scores/voices-home.txt', 'w', encoding='utf8').write('\n'.join(out) + '\n')


def story(name):
    path, number = f'{TOP}/extra/ScenarioData/{name}.txt', name.split('/')[-1].replace('_', '')
    lines = [l for l in open(path, encoding='utf8').read().split('\n') if not l.startswith(('［音Voice：', '［音声ファイル読込：'))]
    out, pieces, figure, inside = [], [f'# What is said in the story {name}. Written by source/speak.py; a note may be changed by hand.'], None, False
    for line in lines:
        is_text = bool(line.strip()) and line[0] not in '［;#{}(/-'
        if m := re.match('［話者：([^、］＆]+)', line):
            figure = NAMES.get(m[1])
        if is_text and not inside and figure:
            said = beginning(re.sub('＠［.*|《.*?》|[＜＞]|<(?!r=|/r).*?>', '', line), 20)
            if re.search('[ぁ-ゖ]', said):
                page = f'{len(pieces) // 2 + 1:02}'
                pieces += ['', '\n'.join([f'piece line-{number}-{page} = voice-{figure}', *speak(figure, said)])]
                out.append(f'［音Voice：{number}_{page}］')
        inside = is_text
        out.append(line)
        if re.match(r'\{ *Main', line):
            out.append(f'［音声ファイル読込：story_{number}］')
    open(path, 'w', encoding='utf8').write('\n'.join(out))
    open(f'{TOP}/sound/scores/voices-{number}.txt', 'w', encoding='utf8').write('\n'.join(pieces) + '\n')


if sys.argv[1:] == ['home']:
    home()
elif sys.argv[1] == 'story':
    story(sys.argv[2])
else:
    figure, piece, text = sys.argv[1:]
    print('\n'.join([f'piece voice-{figure}-{piece} = voice-{figure}', *speak(figure, reading(text))]))
