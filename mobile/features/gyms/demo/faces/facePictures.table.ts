// Written by content/faces/drawFaces.ts.
import type { ImageSource } from 'expo-image';
import robin from './robin.webp';
import dana from './dana.webp';
import milo from './milo.webp';
import tess from './tess.webp';
import rafael from './rafael.webp';
import yuki from './yuki.webp';
import colt from './colt.webp';
import jess from './jess.webp';
import andre from './andre.webp';
import nadia from './nadia.webp';
import piet from './piet.webp';
import lucia from './lucia.webp';
import amara from './amara.webp';
import ben from './ben.webp';
import carla from './carla.webp';
import devin from './devin.webp';
import elif from './elif.webp';
import finn from './finn.webp';
import gia from './gia.webp';
import hugo from './hugo.webp';
import ivy from './ivy.webp';
import jamal from './jamal.webp';
import kira from './kira.webp';
import leo from './leo.webp';
import maya from './maya.webp';
import noah from './noah.webp';
import olga from './olga.webp';
import paulo from './paulo.webp';
import quinn from './quinn.webp';
import rosa from './rosa.webp';
import sam from './sam.webp';
import tara from './tara.webp';
import umar from './umar.webp';
import vera from './vera.webp';
import wes from './wes.webp';
import zoe from './zoe.webp';

/** The people of the demo gyms. */
export const FACE_PICTURES = {
  robin,
  dana,
  milo,
  tess,
  rafael,
  yuki,
  colt,
  jess,
  andre,
  nadia,
  piet,
  lucia,
  amara,
  ben,
  carla,
  devin,
  elif,
  finn,
  gia,
  hugo,
  ivy,
  jamal,
  kira,
  leo,
  maya,
  noah,
  olga,
  paulo,
  quinn,
  rosa,
  sam,
  tara,
  umar,
  vera,
  wes,
  zoe,
} satisfies Record<string, ImageSource | number>;
