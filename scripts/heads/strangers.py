"""Those whom nobody knows yet: figures in the dusk."""
import beards
import clothes
import faces
import men_hair
import ornaments
import women_hair


def stack(drawings):
    """The drawings upon one another, each with names of its own for its clips and colours."""
    shapes, definitions = "", ""
    for i, drawing in enumerate(d for d in drawings if d):
        texts = ["".join(drawing.definitions), "".join(drawing.shapes)]
        for k in range(drawing.names, 0, -1):
            texts = [t.replace(f'"n{k}"', f'"s{i}n{k}"').replace(f"#n{k})", f"#s{i}n{k})") for t in texts]
        definitions += texts[0]
        shapes += texts[1]
    return definitions, shapes


def dusk(drawings, middle):
    """Only as much light as shows that there is somebody."""
    definitions, shapes = stack(drawings)
    x, y = middle
    dark = ('<filter id="dusk" color-interpolation-filters="sRGB" x="0" y="0" width="1" height="1"><feColorMatrix values="'
            "0.05 0.08 0.03 0 0.17  0.05 0.08 0.03 0 0.155  0.05 0.08 0.03 0 0.145  0 0 0 1 0\"/></filter>")
    return (f'<svg xmlns="http://www.w3.org/2000/svg" width="500" height="612" viewBox="{x - 250} {y - 306} 500 612">'
            f'<defs>{dark}{definitions}</defs><g filter="url(#dusk)">{shapes}</g></svg>\n')


def pictures(middle):
    man, woman, wanderer = men_hair.MEN[0], women_hair.WOMEN[2], men_hair.MEN[1]
    return {
        "blackman": dusk([man.back, faces.MEN[1], clothes.MEN[0][0], man.front], middle),
        "blackwoman": dusk([woman.back, faces.WOMEN[1], clothes.WOMEN[0][0], woman.middle, woman.front], middle),
        "black": dusk([wanderer.back, faces.MEN[0], clothes.MEN[8][0], wanderer.front, ornaments.FRONT_MEN[2], ornaments.FRONT_MEN[0]], middle),
    }
