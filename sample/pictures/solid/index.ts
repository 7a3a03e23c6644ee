export { mouth, scaled, turned, type Finish } from './lathe'
export { fit, model, stand, type Model } from './model'
export { ball, bar, box, cable, upright } from './shapes'
export { add, along, camera, type Axis, type Point, type Solid, type Spot, type View } from './space'
