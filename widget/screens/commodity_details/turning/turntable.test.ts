/*
 * Feeds lists of inputs to the turntable's step function and checks the state they lead to. Small
 * builders make the inputs, and each row of the table gives a rule, the fields that differ from
 * the start state, the inputs and the fields expected. One runner folds step over them all, so no
 * canvas or clock is needed: time is what the inputs carry.
 */
import { expect, test } from "vitest";
import { type Input, start, step, type Turntable } from "./turntable";

/**
 * The rows start with all photos loaded unless they say otherwise, since turning halts before a
 * missing one.
 */
const all = Array.from({ length: 72 }, (_, column) => column);
const press = (x = 500, time = 0): Input => ({ is: "press", at: { x, y: 500 }, time });
const move = (x: number, y = 500): Input => ({ is: "move", at: { x, y } });
const release: Input = { is: "release" };
const button: Input = { is: "spinButton" };
const zoom = (factor: number, at = 500): Input => ({ is: "zoom", about: { x: at, y: at }, factor });
/** Sixty a second. */
const frames = (count: number) =>
  Array.from({ length: count }, (_, n): Input => ({ is: "frame", time: 1000 + n * 17 }));
/**
 * The second press merely starts the zoom, so frames must follow. Forty are enough: zooming in
 * takes 11 steps of 1.07 to pass 2, zooming out from 3 takes 16 steps of 0.93 to reach 1.
 */
const doubleTap = (x = 500, time = 100) => [press(), release, press(x, time), release, ...frames(40)];

/**
 * A photo turns when the drag exceeds 3 × 5 × 1000 / 768 = 19.53125 units. A flick of 10 loses a
 * tenth per frame and first falls below 0.1 in the 44th, hence the 44 frames. The spin needs more
 * than 40 ms between photos, which at 17 ms a frame means every third one, so 60 frames give 20
 * photos.
 */
const cases: [why: string, from: Partial<Turntable>, inputs: Input[], to: object][] = [
  ["a drag up to the threshold turns nothing", {}, [press(), move(519.53125)], { column: 0 }],
  ["small moves add up", {}, [press(), move(510), move(520)], { column: 1 }],
  ["one move turns one photo, and its rest is dropped", {}, [press(), move(560), move(570)], { column: 1 }],
  ["a move without a press turns nothing", {}, [move(900)], { column: 0 }],
  ["a drag down turns nothing", {}, [press(), move(500, 900), release, ...frames(99)], { column: 0 }],
  ["the first photo follows the last", { column: 71 }, [press(), move(530)], { column: 0 }],
  ["the last photo lies before the first", {}, [press(), move(470)], { column: 71 }],
  ["turning stops before a missing photo", { loaded: [0, 1, 3] }, [button, ...frames(30)], { column: 1 }],
  ["a flick slows by a tenth", {}, [press(), move(510), release, ...frames(1)], { velocity: { x: 9 } }],
  ["a flick coasts to rest", {}, [press(), move(510), release, ...frames(44)], { column: 4, velocity: { x: 0 } }],
  ["a press stops the coasting", { velocity: { x: 50, y: 0 } }, [press(), release, ...frames(9)], { column: 0 }],
  ["the spin turns 25 photos a second at most", {}, [button, ...frames(60)], { column: 20, spin: 1 }],
  ["the spin goes on the way it coasts", { velocity: { x: -5, y: 0 } }, [button], { spin: -1 }],
  ["the spin waits under the finger", { spin: 1 }, [press(), ...frames(9)], { column: 0 }],
  ["a drag reverses the spin", { spin: 1 }, [press(), move(400), release], { spin: -1, velocity: { x: 0 } }],
  ["the button ends the spin", { spin: -1 }, [button, ...frames(9)], { column: 0, spin: 0 }],
  ["a double tap zooms beyond twice", {}, doubleTap(), { zoom: expect.closeTo(1.07 ** 11) }],
  ["a double tap zooms out again", { zoom: 3 }, doubleTap(), { zoom: 1, offset: { x: 0, y: 0 } }],
  ["two taps far apart are no double tap", {}, doubleTap(550), { zoom: 1 }],
  ["nor are two slow ones", {}, doubleTap(500, 400), { zoom: 1 }],
  ["the zoom keeps its point in place", {}, [zoom(2, 250)], { offset: { x: -250, y: -250 } }],
  ["the zoom ends at four", {}, [zoom(3), zoom(3)], { zoom: 4, offset: { x: -1500 } }],
  ["enlarged, a drag moves up to the edge", {}, [zoom(2), press(), move(1200, 400)], { offset: { x: 0, y: -600 } }],
  ["a turned device fits the photo", {}, [zoom(2), { is: "fit" }], { zoom: 1, offset: { x: 0 } }],
  ["a label stays between the two", { column: 30, label: 0 }, [press(), move(530)], { column: 31, label: 0 }],
  ["the back has the second label", { column: 31, label: 0 }, [press(), move(530)], { label: 1 }],
  ["no label before the first one's turn", {}, [press(), move(470)], { label: undefined }],
];

test.each(cases)("%s", (_, from, inputs, to) => {
  // The row's fields are spread last, so its own loaded list wins. Only the fields named in the
  // expectation are compared, inside offset and velocity too.
  expect(inputs.reduce(step, { ...start, loaded: all, ...from })).toMatchObject(to);
});
